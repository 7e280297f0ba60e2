#include "App/Modes/FreeDrawing/Game/FreeDrawingGameplay.h"

#include "App/Modes/FreeDrawing/Content/FreeDrawingCards.h"
#include "App/Modes/FreeDrawing/Game/FreeDrawingGameController.h"
#include "App/PaintingScreen/PageCamera.h"
#include "App/PaintingScreen/PaintingGame.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::FreeDrawing {
namespace {

using FreeDrawingGameView = PaintingScreen::PaintingGameView;

// A saved sheet keeps its shape; a new one takes all the room between the buttons.
Vec2 SizeOfChosenSheet() {
  const auto& chosen = Scenes::Current().AppScope()->Resolve<ChosenSheet>();
  const std::optional<float> shape = ShapeOfSheet(FolderOf(chosen.FileName()));
  if (!shape) return PaintingScreen::PageCamera::LargestPage();
  const float height = PaintingScreen::ColoringPicture::PageSize.y;
  return {height * *shape, height};
}

void BuildFreeDrawingGameplay(SceneObject& game) {
  const Vec2 sheet = SizeOfChosenSheet();
  auto& controller = game.AddComponent<FreeDrawingGameController>();
  auto& view = game.AddComponent<FreeDrawingGameView>();
  const auto parts = PaintingScreen::AddPaintingGame(game, controller, view, sheet);
  PaintingScreen::AddBucketPaper(*parts.canvas, sheet);
  game.AddScope([parts](Scope::Builder& builder) {
    PaintingScreen::RegisterPaintingGame<ChosenSheet>(builder, parts);
    builder.Register<Painting::CanvasProgress>();
  });
}

}  // namespace

void DefineFreeDrawingGameplay() {
  Templates::Current().Define("FreeDrawingGameplay", BuildFreeDrawingGameplay);
}

}  // namespace App::FreeDrawing
