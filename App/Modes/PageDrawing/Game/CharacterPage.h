#pragma once
#include "App/Modes/PageDrawing/Content/DrawingContentService.h"
#include "App/Modes/PageDrawing/Page/AnimObject.h"
#include "App/Modes/PageDrawing/Page/CameraController.h"
#include "App/Modes/PageDrawing/Page/PieceController.h"
#include "App/Modes/PageDrawing/Page/TargetController.h"

namespace App::PageDrawing {

// The character that is open: on the page, piece by piece, and alive on its stage.
class CharacterPage : public Component {
 public:
  static constexpr const char *SpineKey = "spine", *OptionalSpineKey = "optional";

  Required<PieceController> pieces{*this, "pieces"};
  Required<SpriteTapHandler> character{*this, "character"};  // all of it that is drawn
  Required<SceneObject> stage{*this, "stage"};               // where it comes alive
  Required<CameraController> camera{*this, "camera"};

  DrawingData data;
  Pieces steps;
  std::shared_ptr<AnimObject> spine;
  Shared<Texture> livingAtlas;  // for the child's colours; made early, such a large one takes its time
  std::shared_ptr<AnimObject> optionalSpine;  // the friend of a letter or digit, which is never saved

  bool IsOpen() const { return spine != nullptr; }
  bool HasOptional() const { return optionalSpine != nullptr; }
  int StepCount() const { return int(steps.size()); }

  void Open();
  void Close();
  void UsePage(Shared<Texture> page);  // painted earlier
  void ShowWhole(float time) {
    camera->ZoomOutAsync(*pieces->BoxPaintings, *pieces->BoxDecor, time).Forget();
  }

 private:
  std::shared_ptr<AnimObject> AddSpine(const char* key, std::shared_ptr<SkeletonAsset> asset, int order);
  Vec2 PositionBesideFriend() const;

  Needs<DrawingContentService> _content{*this};
  Needs<Game::SpinePlayerService> _players{*this};
};

}  // namespace App::PageDrawing
