#include "App/Modes/Coloring/Game/ColoringGameplay.h"

#include "App/Modes/Coloring/Game/ColoringGameController.h"
#include "App/Modes/Coloring/Game/PageCamera.h"
#include "App/Painting/Effects/ParticlesPlayer.h"
#include "App/Painting/Progress/BindProgressServiceExtension.h"
#include "App/Painting/Progress/MandalaSnapshotService.h"
#include "App/Tools/Shelf/ToolShelves.h"
#include "App/Tools/Sounds/DrawingSoundPlayer.h"
#include "App/Tools/StandardTools.h"
#include "Graphics/SpriteRenderer.h"
#include "Input/Raycaster.h"
#include "Physics/Collider.h"
#include "Scene/Templates.h"

namespace App::Coloring {
namespace {

constexpr int GroundOrder = -30, FrameOrder = -20, PaperOrder = -10;
constexpr int AboveTheScreen = 10;
constexpr float FrameWidth = 0.22f;

struct StandardPack : Tools::IPackTypeProvider {
  Tools::PackType GetPackType() const override { return Tools::PackType::Standard; }
};

// What the services of the game need of its screen.
struct Parts {
  Ref<ColoringGameController> controller;
  Ref<ColoringGameView> view;
  Ref<Camera> iconCamera;
  Ref<LayerSelection> layers;
  Ref<Painting::PaintableCanvasProviderAndroid> canvas;
  Ref<Tools::ToolsSwitcher> brushes;
  Ref<Tools::ToolSwitchService> shelves;
  Ref<PaintingScreen::ClearButton> clearButton;
  Ref<PaintingScreen::ClearProgressPopup> clearPopup;
};

SpriteRenderer& AddSprite(SceneObject& parent, const std::string& name, const std::string& sprite,
                          int order) {
  auto& renderer = parent.AddChild(name).AddComponent<SpriteRenderer>();
  renderer.SetSprite(UI::SpriteNamed(sprite));
  renderer.SetSortingOrder(order);
  return renderer;
}

Camera& AddCamera(SceneObject& game) {
  SceneObject& object = game.AddChild("Camera");
  auto& camera = object.AddComponent<Camera>();
  object.AddComponent<ColliderRaycaster>();
  auto& fit = object.AddComponent<PageCamera>();
  fit.ground = AddSprite(object, "Ground", "Backgrounds/GameDefault", GroundOrder).Object();
  return camera;
}

// Sees exactly as much as the page is wide, on white.
Camera& AddIconCamera(SceneObject& game) {
  auto& camera = game.AddChild("Icon Camera").AddComponent<Camera>();
  camera.size = ColoringPicture::PageSize.x / 2;
  camera.clearColor = White;
  camera.isMain = false;
  camera.SetEnabled(false);
  return camera;
}

SpriteRenderer& AddSheet(SceneObject& parent, const std::string& name, int order) {
  auto& sheet = AddSprite(parent, name, "UI/White", order);
  const Vec2 page = ColoringPicture::PageSize, size = sheet.Size();
  sheet.Place().SetLocalScale({page.x / size.x, page.y / size.y});
  return sheet;
}

// As large as the page, and clear where nobody has painted.
void BuildCanvas(SceneObject& canvas) {
  auto& controller = canvas.AddComponent<Painting::PaintablesController>();
  const SpriteRenderer& sheet = AddSheet(canvas, "Paint", ColoringPicture::PaintOrder);
  SceneObject& paint = sheet.Object();
  paint.Place().SetLocalPosition({0, 0, -1});
  paint.AddComponent<PaintableSprite>();
  controller.Paintables.push_back(paint.AddComponent<PaintableTexture>());
  auto& collider = paint.AddComponent<BoxCollider>();
  collider.SetSize(sheet.Size());
  collider.isOnlyForCameraRays = true;
}

void AddPage(SceneObject& game, Parts& parts, Camera& camera) {
  AddSprite(game, "Frame", "UI/CardFrame", FrameOrder)
      .SetMode(SpriteMode::Sliced, ColoringPicture::PageSize + Vec2{2 * FrameWidth, 2 * FrameWidth + 0.1f});
  SceneObject& page = game.AddChild("Page");
  AddSheet(page, "Paper", PaperOrder);
  auto& layers = page.AddComponent<LayerSelection>();
  layers._mask = page.AddChild("Mask").AddComponent<PaintMask>();
  parts.layers = layers;
  parts.view->_cardParent = page.AddChild("Card");
  auto& canvas = page.AddComponent<Painting::PaintableCanvasProviderAndroid>();
  canvas.paintablesTemplate = BuildCanvas;
  canvas.canvasParent = page;
  canvas.camera = camera;
  parts.canvas = canvas;
}

void AddScreen(SceneObject& game, Parts& parts) {
  UI::Canvas& screen = UI::AddCanvas(game, "Screen");
  parts.shelves = Tools::AddToolShelves(screen);
  parts.view->_backButton =
      PaintingScreen::AddSideButton<PaintingScreen::BackButton>(screen, "Back", "UI/ButtonBack", 380);
  parts.view->_undoButton =
      PaintingScreen::AddSideButton<PaintingScreen::UndoButton>(screen, "Undo", "UI/ButtonUndo", 0);
  parts.clearButton =
      PaintingScreen::AddSideButton<PaintingScreen::ClearButton>(screen, "Clear", "UI/ButtonBin", -380);
  UI::Canvas& popups = UI::AddCanvas(game, "Popups", AboveTheScreen);
  parts.view->popupCanvas = popups;
  parts.clearPopup = PaintingScreen::AddClearProgressPopup(popups);
}

void RegisterTools(Scope::Builder& builder, const Parts& parts) {
  Tools::StandardTools& tools = Tools::StandardTools::Current();
  builder.RegisterInstance(std::make_shared<Tools::GameToolsSetup>(Tools::GameToolsSetup::All()));
  builder.Register<StandardPack>().As<Tools::IPackTypeProvider>();
  builder.RegisterInstance(tools.brushSets);
  builder.RegisterInstance(*parts.brushes).AsSelf().As<Tools::IPaintingGameView>();
  builder.RegisterInstance(*parts.shelves);
  builder.Register<Tools::ToolsSizeProvider>().As<Tools::IToolSizeProvider>();
  Tools::BindModeConfigurators(builder);
  Tools::BindOriginalTools(builder, tools.registry);
  Tools::BindPaintingToolServices(builder, tools.colorSettings, tools.toolVisuals);
  Tools::BindTargetToolShelfPreset(builder, tools.shelf);
}

void RegisterPicture(Scope::Builder& builder, const Parts& parts) {
  builder.RegisterInstance(*parts.layers);
  builder.RegisterInstance(*parts.iconCamera);
  builder.Register<Painting::MandalaSnapshotService>().As<Painting::ISnapshotService>();
  builder.Register<ColoringContentServiceProvider>().As<Painting::IContentServiceProvider>();
  builder.Register<ColoringGameKeyProvider>().As<Painting::IGameKeyProvider>();
  Painting::BindProgressService(builder, *parts.canvas);
  builder.Register<Painting::PaintablesPreparer>();
  builder.Register<ColoringProgress>();
}

void RegisterServices(Scope::Builder& builder, const Parts& parts) {
  RegisterTools(builder, parts);
  RegisterPicture(builder, parts);
  PaintingScreen::BindClearProgressService(builder, *parts.clearButton, *parts.clearPopup);
  builder.RegisterInstance(*parts.view->_undoButton);
  builder.Register<PaintingScreen::UndoButtonService>();
  builder.RegisterInstance(*parts.view).AsSelf().As<Popups::IPopupCanvasProvider>();
  builder.RegisterInstance(*parts.controller).AsSelf().As<Game::IDrawingStateProvider>();
}

void BuildColoringGameplay(SceneObject& game) {
  Parts parts;
  parts.controller = game.AddComponent<ColoringGameController>();
  parts.view = game.AddComponent<ColoringGameView>();
  Camera& camera = AddCamera(game);
  parts.iconCamera = AddIconCamera(game);
  AddPage(game, parts, camera);
  Painting::AddReleaseParticles(game, camera);
  parts.brushes = game.AddChild("Brushes").AddComponent<Tools::ToolsSwitcher>();
  AddScreen(game, parts);
  game.AddScope([parts](Scope::Builder& builder) { RegisterServices(builder, parts); });
}

}  // namespace

void DefineColoringGameplay() {
  DefineColoringPicture();
  Templates::Current().Define("ColoringGameplay", BuildColoringGameplay);
}

}  // namespace App::Coloring
