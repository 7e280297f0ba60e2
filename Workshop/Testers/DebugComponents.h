#pragma once
#include "App/Game/ChosenMode.h"
#include "Scene/Scenes.h"
#include "Skeleton/SkeletonAnimation.h"
#include "Workshop/Bench.h"

namespace Workshop {

// Starts a game without its menu and without a loading screen.
class TestGameplayStarter : public Component {
 public:
  Required<UI::Button> startButton{*this, "startButton"};
  std::string gameKey = "StarsDrawing";
  std::string gameScene = "Game";

  void OnCreated() override { startButton->OnClick(*this, &TestGameplayStarter::StartGame); }

 private:
  void StartGame() {
    App::Game::ChosenMode::Current().Choose(gameKey);
    Scenes::Current().Load(gameScene).Forget();
  }
};

class AnimationTester : public Component {
 public:
  Required<SkeletonAnimation> figure{*this, "figure"};
  std::string animationName = "idle";

  void PlayAnimation() { figure->State().SetAnimation(0, animationName, true); }
};

// The mascot, and a button for all that he can do; a friend who answers taps.
void BuildAnimations(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
