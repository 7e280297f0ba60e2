#include "App/Modes/FreeDrawing/Game/FreeDrawingGameplay.h"

#include "App/Modes/FreeDrawing/Game/FreeDrawingGameController.h"
#include "App/PaintingScreen/PaintingGame.h"
#include "App/PaintingScreen/Picture/ColoringPicture.h"
#include "App/Tools/Brushes/ClosedArea.h"
#include "Scene/Templates.h"

namespace App::FreeDrawing {
namespace {

void BuildFreeDrawingGameplay(SceneObject& game) {
  auto& controller = game.AddComponent<FreeDrawingGameController>();
  auto& view = game.AddComponent<PaintingScreen::PaintingGameView>();
  const auto parts = PaintingScreen::AddPaintingGame(game, controller, view);
  Tools::AddClosedArea(parts.canvas->Object(), PaintingScreen::ColoringPicture::PageSize, *parts.iconCamera);
  game.AddScope([parts](Scope::Builder& builder) {
    PaintingScreen::RegisterPaintingGame<FreeDrawingContentService>(builder, parts);
    builder.Register<Painting::CanvasProgress>();
  });
}

}  // namespace

void DefineFreeDrawingGameplay() {
  Templates::Current().Define("FreeDrawingGameplay", BuildFreeDrawingGameplay);
}

}  // namespace App::FreeDrawing
