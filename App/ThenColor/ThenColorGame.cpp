#include "App/ThenColor/ThenColorGame.h"

#include "App/ThenColor/RestartImages.h"

namespace App::ThenColor {

ThenColorParts AddThenColorGame(SceneObject& game, ThenColorGameController& controller, ThenColorView& view) {
  const auto parts = PaintingScreen::AddPaintingGame(game, controller, view);
  parts.releaseParticles->manualSubscription = true;
  SceneObject& page = parts.canvas->Object();
  view.cardParent = page.AddChild("Card");
  auto& layers = PaintingScreen::AddLayerSelection(page);
  layers.SetEnabled(false);
  return {parts, view, layers, PaintingScreen::AddPageFlip(game)};
}

void RegisterStages(Scope::Builder& builder, const ThenColorParts& parts) {
  const PaintingScreen::PaintingGameParts& game = parts.game;
  PaintingScreen::RegisterCanvasGame(builder, game);
  builder.RegisterInstance(*parts.view).AsSelf().As<PaintingScreen::PictureGameView>();
  builder.RegisterInstance(*parts.layers);
  builder.RegisterInstance(*game.releaseParticles);
  PaintingScreen::BindClearProgressHandler(builder, *parts.pageFlip);
  builder.Register<ColoringStage>();
  builder.Register<GameStagesStateMachine>();
  builder.Register<RestartImages>().As<PaintingScreen::IRestartPopupImagesProvider>();
  PaintingScreen::BindRestartQuestion(builder, *game.clearButton, *game.clearPopup);
}

}  // namespace App::ThenColor
