#include "App/Modes/Coloring/Game/ColoringGameplay.h"

#include "App/Modes/Coloring/Game/ColoringGameController.h"
#include "App/PaintingScreen/PaintingGame.h"
#include "App/PaintingScreen/Picture/PictureProgress.h"
#include "Scene/Templates.h"

namespace App::Coloring {
namespace {

using ColoringGameView = PaintingScreen::PictureGameView;

void BuildColoringGameplay(SceneObject& game) {
  auto& controller = game.AddComponent<ColoringGameController>();
  auto& view = game.AddComponent<ColoringGameView>();
  const auto parts = PaintingScreen::AddPaintingGame(game, controller, view);
  SceneObject& page = parts.canvas->Object();
  view.cardParent = page.AddChild("Card");
  auto& layers = PaintingScreen::AddLayerSelection(page);
  game.AddScope([parts, &view, &layers](Scope::Builder& builder) {
    PaintingScreen::RegisterPaintingGame<ChosenColoring>(builder, parts);
    builder.RegisterInstance(view);
    builder.RegisterInstance(layers);
    builder.Register<PaintingScreen::PictureProgress>().As<Painting::CanvasProgress>();
  });
}

}  // namespace

void DefineColoringGameplay() {
  PaintingScreen::DefineColoringPicture();
  Templates::Current().Define("ColoringGameplay", BuildColoringGameplay);
}

}  // namespace App::Coloring
