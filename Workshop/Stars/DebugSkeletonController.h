#pragma once
#include "App/Modes/StarsDrawing/Content/CardDataProvider.h"
#include "App/Modes/StarsDrawing/Game/Character/AnimationPlayer.h"
#include "App/Modes/StarsDrawing/Game/Lines/LinesService.h"
#include "App/Modes/StarsDrawing/Game/Stars/SkyStars.h"

namespace Workshop {

using namespace Engine;

// Lays out all parts of a character at once, with their stars or their lines.
class DebugSkeletonController : public Component {
 public:
  App::StarsDrawing::StarsDrawingMenuCardViewData shown{"wild", {"stars-wild-1", 1}};

  Required<App::StarsDrawing::CharacterPartsView> character{*this, "character"};
  Required<App::StarsDrawing::AnimationPlayer> animation{*this, "animation"};
  Required<App::StarsDrawing::SkyStars> items{*this, "items"};
  Required<SceneObject> lines{*this, "lines"};
  Required<App::StarsDrawing::StarFingers> noInput{*this, "noInput"};  // inactive: the lines stay as they are

  void PlayAnimation();
  void ShowItems();
  void ShowLines();

  void OnStart() override { StartAsync(Lifetime()).Forget(); }

 private:
  Task<> StartAsync(CancellationToken token);
  void Lay(const App::StarsDrawing::GameStepData& step);
  void Show(SceneObject& container);

  Needs<App::StarsDrawing::ChosenStars> _chosen{*this};
  Needs<App::StarsDrawing::CardDataProvider> _cardDataProvider{*this};
  std::shared_ptr<App::StarsDrawing::StarsInitData> _data;
};

}  // namespace Workshop
