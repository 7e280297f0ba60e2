#include "Support/PaintingTestScene.h"

#include "App/Painting/Effects/ParticlesPlayer.h"
#include "App/Tools/BrushPanel/BrushControllers.h"
#include "App/Tools/Brushes/BrushesConfigurator.h"
#include "App/Tools/Shelf/ToolShelves.h"
#include "App/Tools/Sounds/DrawingSoundPlayer.h"
#include "App/Tools/StandardTools.h"
#include "App/Tools/Trail/DrawingTrailEffect.h"
#include "App/Tools/Trail/TrailEffectsProvider.h"
#include "Graphics/SpriteRenderer.h"
#include "Painting/PaintingState.h"
#include "Physics/Collider.h"
#include "Scene/Scenes.h"

namespace Play {
namespace {

using namespace Engine;
using namespace App;
using namespace App::Tools;

constexpr int CanvasWidth = 2048, CanvasHeight = 1152;

struct StandardPack : IPackTypeProvider {
  PackType GetPackType() const override { return PackType::Standard; }
};
struct AlwaysColoring : Game::IStateProvider {
  Game::State CurrentState() const override { return Game::State::ColoringMechanic; }
  Game::State PreviousState() const override { return Game::State::Gallery; }
};

class PaintingTest : public Component, public IParticleProvider {
 public:
  Required<TrailEffectsProvider> trails{*this, "trails"};
  Required<ToolSwitchService> shelves{*this, "shelves"};

  void Inject(GameModeConfigurationService& configuration, ToolDataHolder& tools) {
    configuration_ = configuration;
    tools_ = tools;
  }
  void OnCreated() override {
    input_.Initialize();
    trail_ = std::make_unique<DrawingTrailEffect>(input_, *this, *tools_);
  }
  void OnStart() override { Play().Forget(); }
  void OnUpdate() override { input_.Update(); }
  void OnFixedStep() override { trail_->Step(); }
  void OnDestroyed() override { trail_.reset(); }
  ParticleSystem* TryGetParticle() override {
    return tools_->HasCurrentTool() ? &trails->GetParticleEffect(tools_->CurrentTool()->StrokeColor)
                                    : nullptr;
  }

  void Undo() { PaintingState::Current().UndoAll(); }
  void Clear() { PaintingState::Current().ClearAll(); }
  void HideOrShow() { Switch().Forget(); }

 private:
  Task<> Play() {
    co_await configuration_->ConfigureAsync();
    tools_->ChooseData();
    tools_->PrepareShinesAsync().Forget();
    co_await shelves->ShowColoringAsync(Lifetime(), PackType::Standard);
  }
  // Between the shelves of colouring and drawing.
  Task<> Switch() {
    const CancellationToken token = switching_.Restart();
    isDrawing_ = !isDrawing_;
    co_await shelves->HideAllAsync(token);
    if (isDrawing_)
      co_await shelves->ShowDrawingAsync(token, PackType::Standard);
    else
      co_await shelves->ShowColoringAsync(token, PackType::Standard);
  }

  Ref<GameModeConfigurationService> configuration_;
  Ref<ToolDataHolder> tools_;
  Game::DrawingSingleTouchInputController input_;
  std::unique_ptr<DrawingTrailEffect> trail_;
  CancellationSource switching_;
  bool isDrawing_ = false;
};

void AddSheet(SceneObject& scene) {
  const Shared<Texture> white = MakeShared<Texture>(16, 9);
  Image pixels(16, 9);
  std::ranges::fill(pixels.bytes, std::uint8_t{255});
  white->Write(pixels);
  SceneObject& sheet = scene.AddChild("Sheet");
  sheet.AddComponent<SpriteRenderer>().SetSprite(
      MakeShared<Sprite>(white, SpriteOptions{.pixelsPerUnit = 0.8f}));
  sheet.AddComponent<PaintableSprite>();
  auto& surface = sheet.AddComponent<PaintableTexture>();
  surface.SetInitial(White);
  surface.SetSize(CanvasWidth, CanvasHeight);
  sheet.AddComponent<BoxCollider>().SetSize({20, 11.25f});
}

void BindServices(Scope::Builder& services, ToolsSwitcher& switcher, ToolSwitchService& shelves) {
  StandardTools& tools = StandardTools::Current();
  tools.shelf.WeakDevicePreset =
      tools.shelf.DefaultPreset;  // the device isn't measured before the first scene
  services.Register<StandardPack>().As<IPackTypeProvider>();
  services.Register<AlwaysColoring>().As<Game::IStateProvider>();
  services.Register<DrawingStateProvider2D>().AsSelf().As<IDrawingStateProvider>();
  services.Register<ToolsSizeProvider>().As<IToolSizeProvider>();
  services.RegisterInstance(switcher).AsSelf().As<IPaintingGameView>();
  services.RegisterInstance(shelves);
  services.RegisterInstance(tools.brushSets);
  services.RegisterInstance(std::make_shared<GameToolsSetup>(GameToolsSetup::All()));
  services.Register<GameProcessAnalyticsSender>();
  BindModeConfigurators(services);
  BindPaintingToolServices(services, tools.colorSettings, tools.toolVisuals);
  BindTargetToolShelfPreset(services, tools.shelf);
  BindOriginalTools(services, tools.registry);
}

BrushPanelSettings& PanelSettings() {
  auto& settings = OfRun<BrushPanelSettings>() = {};
  for (const char* tip : {"TipRoundHard", "TipRoundSoft", "TipChalk", "TipMarker", "TipPencil"})
    settings.shapes.BrushShapes.push_back(UI::SpriteNamed(std::string("Tools/") + tip)->GetTexture());
  settings.modifiers.PaperTexture = UI::SpriteNamed("Tools/ShineLayer1")->GetTexture();
  return settings;
}

void BuildPaintingTest(SceneObject& scene, bool hasBrushPanel) {
  auto& camera = scene.AddChild("Camera").AddComponent<Camera>();
  camera.clearColor = Color::Hex(0x9CD9F9);
  App::Painting::AddReleaseParticles(scene, camera);
  AddSheet(scene);
  auto& switcher = scene.AddChild("Tools").AddComponent<ToolsSwitcher>();
  UI::Canvas& canvas = UI::AddCanvas(scene, "Screen");
  auto& self = canvas.Object().AddComponent<PaintingTest>();
  self.shelves = AddToolShelves(canvas);
  self.trails = AddTrailEffects(scene);
  UI::AddButton(canvas, "Undo", "UI/ButtonUndo").Dock(UI::Left).At(30, 0).OnClick(self, &PaintingTest::Undo);
  UI::AddButton(canvas, "Clear", "UI/ButtonBin")
      .Dock(UI::BottomLeft)
      .At(30, 30)
      .OnClick(self, &PaintingTest::Clear);
  UI::AddButton(canvas, "Switch", "UI/ButtonNext")
      .Dock(UI::TopLeft)
      .At(30, -30)
      .OnClick(self, &PaintingTest::HideOrShow);
  if (!hasBrushPanel)
    return scene.AddScope([&](Scope::Builder& services) { BindServices(services, switcher, *self.shelves); });

  SceneObject& brush = scene.AddChild("FirstBrush");
  brush.SetActive(false);
  auto& screen = brush.AddComponent<HitScreen>();
  auto& painter = brush.AddComponent<DecalPainter>();
  painter.radius = 0.3f;
  BrushDebugPanelView& panel = AddBrushDebugPanel(canvas);
  scene.AddScope([&](Scope::Builder& services) {
    BindServices(services, switcher, *self.shelves);
    BindBrushCreator(services, PanelSettings(), painter, screen, panel);
  });
}

void BuildComputeTest(SceneObject& scene) {
  BrushSets& brushes = StandardTools::Current().brushSets;
  brushes.DefaultBrushes = brushes.ComputeBrushes;
  BuildPaintingTest(scene, false);
}

}  // namespace

void DefinePaintingTest() {
  Scenes::Current().Define("PaintingTest", [](SceneObject& scene) { BuildPaintingTest(scene, false); });
  Scenes::Current().Define("BrushTest", [](SceneObject& scene) { BuildPaintingTest(scene, true); });
  Scenes::Current().Define("ComputeTest", BuildComputeTest);
}

}  // namespace Play
