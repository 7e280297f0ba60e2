#include "App/Modes/PixelDrawing/Game/PixelDrawingGameplay.h"

#include "App/Modes/PixelDrawing/Game/PixelDrawingGameController.h"
#include "App/PaintingScreen/Page.h"
#include "Scene/Templates.h"

namespace App::PixelDrawing {
namespace {

class PixelDrawingGameView : public PaintingScreen::GameView {};

struct Parts {
  Ref<PixelDrawingGameController> controller;
  Ref<PixelDrawingGameView> view;
  Ref<BoardGenerator> board;
  Ref<ColorPaletteView> palette;
  Ref<PaintingScreen::RadialBurstEffect> burst;
  Ref<PaintingScreen::ClearButton> clearButton;
  Ref<Popups::QuestionWindow> clearPopup;
};

void AddScreen(SceneObject& game, Parts& parts) {
  using namespace PaintingScreen;
  UI::Canvas& screen = UI::AddCanvas(game, "Screen");
  parts.palette = game.AddComponent<ColorPaletteView>();
  FillNumberPalette(screen, *parts.palette, UI::Left);
  parts.burst = AddRadialBurst(screen);
  AddWayBack(screen, *parts.view);
  parts.clearButton = AddSideButton<ClearButton>(screen, "Clear", "UI/ButtonBin", -380);
  parts.clearPopup = AddClearProgressPopup(*parts.view->popupCanvas);
}

void RegisterGame(Scope::Builder& builder, const Parts& parts) {
  builder.RegisterInstance(OfRun<PixelDrawingGameSounds>());
  builder.Register<PixelDrawingPaletteData>();
  builder.Register<PixelDrawingGameplayAnimationConfig>();
  builder.Register<PixelArtRuntimeData>();
  builder.Register<ProgressService>();
  builder.Register<ChosenNumber>();
  builder.RegisterInstance(*parts.board);
  builder.RegisterInstance(*parts.board->boardCamera);
  builder.RegisterInstance(*parts.palette);
  builder.RegisterInstance(*parts.burst);
  builder.Register<PixelSingleTouchInputController>();
  builder.Register<ColorPalettePresenter>();
  builder.Register<InputHighlighter>();
  builder.Register<WaveAnimator>();
  builder.Register<PaintAnimator>();
  builder.Register<HintService>();
  builder.Register<TilePainter>();
}

void RegisterScreen(Scope::Builder& builder, const Parts& parts) {
  PaintingScreen::RegisterGameView<ChosenPixels>(builder, *parts.view);
  PaintingScreen::BindClearProgressService(builder, *parts.clearButton, *parts.clearPopup);
  builder.RegisterInstance(*parts.controller);
}

void BuildPixelDrawingGameplay(SceneObject& game) {
  Parts parts{.controller = game.AddComponent<PixelDrawingGameController>(),
              .view = game.AddComponent<PixelDrawingGameView>()};
  parts.board = AddBoard(game);
  AddScreen(game, parts);
  game.AddScope([parts](Scope::Builder& builder) {
    RegisterGame(builder, parts);
    RegisterScreen(builder, parts);
  });
}

}  // namespace

void DefinePixelDrawingGameplay() {
  Templates::Current().Define("PixelDrawingGameplay", BuildPixelDrawingGameplay);
}

}  // namespace App::PixelDrawing
