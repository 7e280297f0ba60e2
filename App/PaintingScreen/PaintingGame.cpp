#include "App/PaintingScreen/PaintingGame.h"

#include "App/Tools/PaintingToolServices.h"
#include "App/Tools/Shelf/ToolShelves.h"
#include "App/Tools/Sounds/DrawingSoundPlayer.h"
#include "App/Tools/StandardTools.h"

namespace App::PaintingScreen {
namespace {

void ClosePalettesBy(UndoButton& undo, const Tools::ToolSwitchService& shelves) {
  for (Tools::PaintShelf* shelf : {&*shelves.toolsDrawing, &*shelves.toolsColoring})
    undo.Object().Get<UI::Button>().OnClick(*shelf, &Tools::PaintShelf::HideInstrumentsAndColorsPalettes);
}

}  // namespace

PaintingButtons AddPaintingButtons(SceneObject& game, PaintingGameView& view) {
  UI::Canvas& screen = UI::AddCanvas(game, "Screen");
  Tools::ToolSwitchService& shelves = Tools::AddToolShelves(screen);
  AddWayBack(screen, view);
  view.undoButton = AddSideButton<UndoButton>(screen, "Undo", "UI/ButtonUndo", 0);
  ClosePalettesBy(*view.undoButton, shelves);
  auto& clearButton = AddSideButton<ClearButton>(screen, "Clear", "UI/ButtonBin", -380);
  return {screen, shelves, clearButton, AddClearProgressPopup(*view.popupCanvas)};
}

PaintingGameParts AddPaintingGame(SceneObject& game, PaintingGameController& controller,
                                  PaintingGameView& view, Vec2 page) {
  PaintingGameParts parts{AddPaintingButtons(game, view), controller, view};
  parts.camera = AddPageCamera(game, page);
  parts.iconCamera = AddIconCamera(game, page);
  parts.canvas = AddPage(game, *parts.camera, page);
  parts.releaseParticles = Painting::AddReleaseParticles(game, *parts.camera);
  parts.brushes = game.AddChild("Brushes").AddComponent<Tools::ToolsSwitcher>();
  return parts;
}

void RegisterTools(Scope::Builder& builder, Tools::ToolsSwitcher& brushes,
                   Tools::ToolSwitchService& shelves) {
  Tools::StandardTools& tools = Tools::StandardTools::Current();
  builder.RegisterInstance(std::make_shared<Tools::GameToolsSetup>(Tools::GameToolsSetup::All()));
  builder.RegisterInstance(tools.brushes);
  builder.RegisterInstance(brushes);
  builder.RegisterInstance(shelves);
  builder.Register<Tools::ToolSize>();
  Tools::BindDrawingSounds(builder, tools.registry);
  Tools::BindPaintingToolServices(builder);
  Tools::BindTargetToolShelfPreset(builder, tools.shelf);
}

void RegisterCanvasGame(Scope::Builder& builder, const PaintingGameParts& parts) {
  const Game::GameMode& mode = Game::ChosenMode::Current().Mode();
  builder.RegisterInstance(mode);
  RegisterTools(builder, *parts.brushes, *parts.shelves);
  builder.RegisterInstance(*parts.iconCamera);
  builder.RegisterInstance(*parts.view->undoButton);
  builder.Register<UndoButtonService>();
  builder.RegisterInstance(*parts.controller).AsSelf().As<Game::IDrawingStateProvider>();
  Painting::RegisterSavedCanvas(builder, *parts.canvas, mode.saves);
}

}  // namespace App::PaintingScreen
