#pragma once
#include "App/Game/GameplayProvider.h"
#include "Scene/Scenes.h"
#include "Skeleton/SkeletonAnimation.h"
#include "Workshop/Bench.h"

namespace Workshop {

// Starts a game without its menu and without a loading screen.
class TestGameplayStarter : public Component {
 public:
  Required<UI::Button> _startButton{*this, "_startButton"};
  std::string _gameKey = "StarsDrawing";
  std::string _gameScene = "Game";

  void OnCreated() override { _startButton->OnClick(*this, &TestGameplayStarter::StartGame); }

 private:
  void StartGame() {
    App::Game::GameplaySequenceData::Current().SetCurrentGameplayID(_gameKey);
    Scenes::Current().Load(_gameScene).Forget();
  }
};

class AnimationTester : public Component {
 public:
  Required<SkeletonAnimation> _figure{*this, "_figure"};
  std::string _animationName = "idle";

  void PlayAnimation() { _figure->State().SetAnimation(0, _animationName, true); }
};

// The mascot, and a button for all that he can do; a friend who answers taps.
void BuildAnimations(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
