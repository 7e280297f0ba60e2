#include "App/PaintingScreen/PaintingGame.h"

#include "App/Painting/Progress/BindProgressServiceExtension.h"
#include "App/Painting/Progress/MandalaSnapshotService.h"
#include "App/Tools/Shelf/ToolShelves.h"
#include "App/Tools/Sounds/DrawingSoundPlayer.h"
#include "App/Tools/StandardTools.h"

namespace App::PaintingScreen {
namespace {

constexpr int AboveTheScreen = 10;

struct StandardPack : Tools::IPackTypeProvider {
  Tools::PackType GetPackType() const override { return Tools::PackType::Standard; }
};

void AddScreen(SceneObject& game, PaintingGameParts& parts) {
  UI::Canvas& screen = UI::AddCanvas(game, "Screen");
  parts.screen = screen;
  parts.shelves = Tools::AddToolShelves(screen);
  parts.view->_backButton = AddSideButton<BackButton>(screen, "Back", "UI/ButtonBack", 380);
  parts.view->_undoButton = AddSideButton<UndoButton>(screen, "Undo", "UI/ButtonUndo", 0);
  parts.clearButton = AddSideButton<ClearButton>(screen, "Clear", "UI/ButtonBin", -380);
  UI::Canvas& popups = UI::AddCanvas(game, "Popups", AboveTheScreen);
  parts.view->popupCanvas = popups;
  parts.clearPopup = AddClearProgressPopup(popups);
}

}  // namespace

PaintingGameParts AddPaintingGame(SceneObject& game, PaintingGameController& controller,
                                  PaintingGameView& view) {
  PaintingGameParts parts{.controller = controller, .view = view};
  parts.camera = AddPageCamera(game);
  parts.iconCamera = AddIconCamera(game);
  parts.canvas = AddPage(game, *parts.camera);
  parts.releaseParticles = Painting::AddReleaseParticles(game, *parts.camera);
  parts.brushes = game.AddChild("Brushes").AddComponent<Tools::ToolsSwitcher>();
  AddScreen(game, parts);
  return parts;
}

void RegisterTools(Scope::Builder& builder, Tools::ToolsSwitcher& brushes,
                   Tools::ToolSwitchService& shelves) {
  Tools::StandardTools& tools = Tools::StandardTools::Current();
  builder.RegisterInstance(std::make_shared<Tools::GameToolsSetup>(Tools::GameToolsSetup::All()));
  builder.RegisterInstance(tools.brushSets);
  builder.RegisterInstance(brushes).AsSelf().As<Tools::IPaintingGameView>();
  builder.RegisterInstance(shelves);
  builder.Register<Tools::ToolsSizeProvider>().As<Tools::IToolSizeProvider>();
  Tools::BindModeConfigurators(builder);
  Tools::BindOriginalTools(builder, tools.registry);
  Tools::BindPaintingToolServices(builder, tools.colorSettings, tools.toolVisuals);
  Tools::BindTargetToolShelfPreset(builder, tools.shelf);
}

void RegisterPaintingGame(Scope::Builder& builder, const PaintingGameParts& parts) {
  RegisterCanvasGame(builder, parts);
  Painting::BindProgressService(builder, *parts.canvas);
  BindClearProgressService(builder, *parts.clearButton, *parts.clearPopup);
}

void RegisterCanvasGame(Scope::Builder& builder, const PaintingGameParts& parts) {
  builder.RegisterInstance(Game::GameplaySequenceData::Current().CurrentMode());
  builder.Register<Painting::ModeGameKeyProvider>().As<Painting::IGameKeyProvider>();
  builder.Register<StandardPack>().As<Tools::IPackTypeProvider>();
  RegisterTools(builder, *parts.brushes, *parts.shelves);
  builder.RegisterInstance(*parts.iconCamera);
  builder.Register<Painting::MandalaSnapshotService>().As<Painting::ISnapshotService>();
  builder.Register<Painting::PaintablesPreparer>();
  builder.RegisterInstance(*parts.view->_undoButton);
  builder.Register<UndoButtonService>();
  builder.RegisterInstance(*parts.view).AsSelf().As<GameView, Popups::IPopupCanvasProvider>();
  builder.Register<Popups::ExitPopupController>();
  builder.RegisterInstance(*parts.controller).AsSelf().As<Game::IDrawingStateProvider>();
}

}  // namespace App::PaintingScreen
