#pragma once
#include "App/Modes/StarsDrawing/Content/CardDataProvider.h"
#include "App/Modes/StarsDrawing/Game/Character/AnimationPlayer.h"
#include "App/Modes/StarsDrawing/Game/Lines/LinesService.h"
#include "App/Modes/StarsDrawing/Game/Stars/ItemsService.h"

namespace App::StarsDrawing {

// Lays out all parts of a character at once, with their stars or their lines.
class DebugSpineController : public Component {
 public:
  StarsDrawingMenuCardViewData shown{"wild", {"stars-wild-1", 1}};

  Required<LevelViewService> character{*this, "character"};
  Required<AnimationPlayer> animation{*this, "animation"};
  Required<ItemsService> items{*this, "items"};
  Required<SceneObject> lines{*this, "lines"};
  Required<InputCollider> noInput{*this, "noInput"};  // inactive: the lines stay as they are

  void PlayAnimation();
  void ShowItems();
  void ShowLines();

  void OnStart() override { StartAsync(Lifetime()).Forget(); }

 private:
  Task<> StartAsync(CancellationToken token);
  void Lay(const GameStepData& step);
  void Show(SceneObject& container);

  Needs<StarsDrawingContentService> _contentService{*this};
  Needs<ICardDataProvider> _cardDataProvider{*this};
  std::shared_ptr<StarsInitData> _level;
};

}  // namespace App::StarsDrawing
