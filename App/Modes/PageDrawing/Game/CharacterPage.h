#pragma once
#include "App/Modes/PageDrawing/Content/DrawingContentService.h"
#include "App/Modes/PageDrawing/Page/CameraController.h"
#include "App/Modes/PageDrawing/Page/LivingCharacter.h"
#include "App/Modes/PageDrawing/Page/PieceController.h"
#include "App/Modes/PageDrawing/Page/TouchedPartSelector.h"

namespace App::PageDrawing {

// The character that is open: on the page, piece by piece, and alive on its stage.
class CharacterPage : public Component {
 public:
  static constexpr const char *FigureKey = "spine", *OptionalFigureKey = "optional";

  Required<PieceController> pieces{*this, "pieces"};
  Required<SpriteTapHandler> character{*this, "character"};  // all of it that is drawn
  Required<SceneObject> stage{*this, "stage"};               // where it comes alive
  Required<CameraController> camera{*this, "camera"};

  TracingSettings data;
  Pieces steps;
  std::shared_ptr<LivingCharacter> figure;
  Shared<Texture> livingAtlas;                      // for the child's colours
  std::shared_ptr<LivingCharacter> optionalFigure;  // the friend of a letter or digit, which is never saved

  bool IsOpen() const { return figure != nullptr; }
  bool HasOptional() const { return optionalFigure != nullptr; }
  int StepCount() const { return int(steps.size()); }

  Vec2 AtlasSize() const;  // also before it is open
  void Open(Shared<Texture> paintedPage = nullptr);
  void Close();
  Task<> MakeLivingAtlas(CancellationToken token);
  void ShowWhole(float time) {
    camera->ZoomOutAsync(*pieces->BoxPaintings, *pieces->BoxDecor, time).Forget();
  }

 private:
  std::shared_ptr<LivingCharacter> AddFigure(const char* key, std::shared_ptr<SkeletonAsset> asset,
                                             int order);
  Vec2 PositionBesideFriend() const;

  Needs<DrawingContentService> _content{*this};
  Needs<Game::CharacterAnimator> _players{*this};
};

}  // namespace App::PageDrawing
