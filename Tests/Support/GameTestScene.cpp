#include "Support/GameTestScene.h"

#include "App/Game/GameStateService.h"
#include "App/Game/GameplayProvider.h"
#include "App/Game/Touch/SingleTouchInputController.h"
#include "App/GameHost/GameplaySequenceBase.h"
#include "App/Modes/PageDrawing/Screen/DrawingScreen.h"
#include "App/PaintingScreen/RestartPopup.h"
#include "App/Tools/Brushes/BrushesConfigurator.h"
#include "App/Tools/Sounds/DrawingSoundPlayer.h"
#include "App/Tools/StandardTools.h"
#include "Async/Waits.h"
#include "Painting/PaintingState.h"
#include "Physics/Collider.h"
#include "Scene/Scenes.h"
#include "Storage/Preferences.h"

namespace Play {
namespace {

using namespace Engine;
using namespace App;
using Game::State;
using Tools::PackType;

constexpr const char* SavesKey = "test-saves";
constexpr Color Ink = Color::Hex(0x43305A);

struct StandardPack : Tools::IPackTypeProvider {
  PackType GetPackType() const override { return PackType::Standard; }
};
struct NoRecommendations : PageDrawing::IRecommendations {
  bool IsUnloadContentBlocked() const override { return false; }
};

class TestGameplay : public GameHost::GameplaySequenceBase, public PageDrawing::ICharacterDrawing {
 public:
  Required<PageDrawing::GUIManager> gui{*this, "gui"};

  void Inject(Game::GameStateService& states, PaintingScreen::UndoButtonService& undo,
              Tools::ToolDataHolder& tools, Tools::GameModeConfigurationService& configuration) {
    states_ = states;
    undo_ = undo;
    tools_ = tools;
    configuration_ = configuration;
  }

  bool WithLogicalConclusion() const override { return true; }
  void SetServices(Game::IUserInputControl& control) override { control_ = &control; }
  Task<> InitializeAsync(CancellationToken token) override {
    co_await GameplaySequenceBase::InitializeAsync(token);
    co_await configuration_->ConfigureAsync();
    tools_->ChooseData();
    gui->OnUndoButtonClicked.Add(*this, &TestGameplay::Undo);
    gui->exit->OnReturnToMenu.Add(*this, &TestGameplay::ReturnToMenu);
    gui->forthButton->Object().Get<UI::Button>().OnClick(*this, &TestGameplay::GoOn);
    input_.Initialize();
    input_.OnRelease.Add(*this, &TestGameplay::CountStroke);
  }
  Task<> AppearAsync(CancellationToken) override { return Finished(); }
  Task<> HandleGameLoopAsync(CancellationToken) override {
    gui->UpdateGUI();
    control_->EnableInteraction();
    return Finished();
  }
  void OnUpdate() override {
    input_.Update();
    undo_->SetActive(PaintingState::Current().CanUndo());
  }
  void ReturnToMenu() override {
    GameplaySequenceBase::ReturnToMenu();
    SwitchToMenuMusic();
  }
  void Dispose() override { PaintingState::Current().ClearStates(); }

  bool IsNeedExitPopupShow() const override { return states_->CurrentState() != State::Animation; }
  PackType CurrentPackType() const override { return PackType::Standard; }
  Task<> WriteResultAsync() override {
    if (states_->CurrentState() != State::Animation) throw Failure("no room for an unfinished picture");
    Preferences& saves = Preferences::Current();
    saves.SetInt(SavesKey, saves.GetInt(SavesKey) + 1);
    return Finished();
  }
  void ResetSpine() override {}
  void OnActionReset() override { PaintingState::Current().ClearAll(); }
  void Reinitialize() override {
    states_->Initialize(Game::StateNodeData::Get(false, false));
    strokes_ = 0;
    gui->UpdateGUI();
  }

 private:
  void CountStroke(Vec2) {
    if (states_->CurrentState() == State::Drawing && ++strokes_ == 2) GoOn();
  }
  void GoOn() {
    states_->MoveNext();
    if (states_->CurrentState() == State::Animation) CompleteGame();
    gui->UpdateGUI();
  }
  void Undo() { PaintingState::Current().UndoAll(); }

  Ref<Game::GameStateService> states_;
  Ref<PaintingScreen::UndoButtonService> undo_;
  Ref<Tools::ToolDataHolder> tools_;
  Ref<Tools::GameModeConfigurationService> configuration_;
  Game::IUserInputControl* control_ = nullptr;
  Game::SingleTouchInputController input_;
  int strokes_ = 0;
};

void AddSheet(SceneObject& game) {
  auto& paper = game.AddChild("Paper").AddComponent<SpriteRenderer>();
  paper.SetSprite(UI::SpriteNamed("Backgrounds/GameDefault"));
  paper.SetSortingOrder(-200);
  SceneObject& sheet = game.AddChild("Sheet");
  sheet.AddComponent<SpriteRenderer>().SetSprite(UI::SpriteNamed("Backgrounds/GameDefault"));
  sheet.AddComponent<PaintableSprite>();
  sheet.AddComponent<PaintableTexture>().SetSize(1024, 576);
  sheet.AddComponent<BoxCollider>().SetSize(sheet.Get<SpriteRenderer>().Size());
}

void BindTools(Scope::Builder& services, Tools::ToolsSwitcher& switcher) {
  Tools::StandardTools& tools = Tools::StandardTools::Current();
  services.Register<StandardPack>().As<Tools::IPackTypeProvider>();
  services.Register<Game::DrawingStateProvider2D>().AsSelf().As<Game::IDrawingStateProvider>();
  services.Register<Tools::ToolsSizeProvider>().As<Tools::IToolSizeProvider>();
  services.RegisterInstance(switcher).AsSelf().As<Tools::IPaintingGameView>();
  services.RegisterInstance(tools.brushSets);
  services.RegisterInstance(std::make_shared<Tools::GameToolsSetup>(Tools::GameToolsSetup::All()));
  Tools::BindModeConfigurators(services);
  Tools::BindPaintingToolServices(services, tools.colorSettings, tools.toolVisuals);
  Tools::BindTargetToolShelfPreset(services, tools.shelf);
  Tools::BindOriginalTools(services, tools.registry);
}

void BuildTestGameplay(SceneObject& game) {
  game.AddChild("Camera").AddComponent<Camera>();
  AddSheet(game);
  auto& switcher = game.AddChild("Tools").AddComponent<Tools::ToolsSwitcher>();
  auto& parts = game.AddChild("Touchable Parts").AddComponent<Component>();
  const PageDrawing::DrawingScreen screen = PageDrawing::AddDrawingScreen(game, parts);
  auto& self = game.AddComponent<TestGameplay>();
  self.gui = screen.gui;
  game.AddScope([&self, &switcher, screen](Scope::Builder& services) {
    services.RegisterInstance(self).As<PageDrawing::ICharacterDrawing>();
    services.Register<NoRecommendations>().As<PageDrawing::IRecommendations>();
    BindTools(services, switcher);
    screen.Bind(services);
  });
}

struct TestPictures : PaintingScreen::IRestartPopupImagesProvider {
  Task<PaintingScreen::RestartPopupViewData> GetViewData() override {
    co_return PaintingScreen::RestartPopupViewData{UI::SpriteNamed("Backgrounds/GameDefault"),
                                                   UI::SpriteNamed("Backgrounds/MenuDefault")};
  }
};

class GameTest : public Component {
 public:
  Required<UI::Label> title{*this, "title"};

  void Inject(Game::IGameplayProvider& games, Game::GameStateService& states,
              PageDrawing::DrawingContentService& content, SceneTransition::SceneTransitionService& scenes,
              PaintingScreen::RestartPopupController& restart) {
    restart_ = restart;
    games_ = &games;
    states_ = states;
    content_ = content;
    scenes_ = scenes;
  }
  void PlayCharacter() { Play("Test"); }
  void PlayBroken() { Play("Broken"); }
  void AskToRestart() { Ask().Forget(); }

 private:
  Task<> Ask() {
    const bool restarts = co_await restart_->ShowDialogueWindowAsync(Lifetime());
    title->Say(restarts ? "Begun anew" : "Goes on");
  }
  void Play(const std::string& id) {
    games_->SetCurrentGameplayID(id);
    states_->Initialize(Game::StateNodeData::Get(false, false));
    content_->PreviousScene = "GameTest";
    content_->AnimationBg = UI::SpriteNamed("Backgrounds/MenuDefault");
    scenes_->LoadScene("Game").Forget();
  }

  Game::IGameplayProvider* games_ = nullptr;
  Ref<Game::GameStateService> states_;
  Ref<PageDrawing::DrawingContentService> content_;
  Ref<SceneTransition::SceneTransitionService> scenes_;
  Ref<PaintingScreen::RestartPopupController> restart_;
};

void BuildGameTest(SceneObject& scene) {
  for (const char* id : {"Test", "Broken"}) Game::GameModes::Current().Add({.id = id});
  scene.AddChild("Camera").AddComponent<Camera>().clearColor = Color::Hex(0x9CD9F9);
  UI::Canvas& canvas = UI::AddCanvas(scene, "Screen");
  auto& self = canvas.Object().AddComponent<GameTest>();
  const int saves = Preferences::Current().GetInt(SavesKey);
  self.title = UI::AddText(canvas, "Saves", "Saved: " + std::to_string(saves)).At(0, 300).Color(Ink);
  UI::AddButton(canvas, "Character", "UI/ButtonPlay").At(-200, 0).OnClick(self, &GameTest::PlayCharacter);
  UI::AddButton(canvas, "Broken", "UI/ButtonClose").At(200, 0).OnClick(self, &GameTest::PlayBroken);
  UI::AddButton(canvas, "Restart", "UI/ButtonReplay").At(0, -200).OnClick(self, &GameTest::AskToRestart);

  auto& popups = canvas.Object().AddComponent<Popups::PopupCanvasProvider>();
  popups.canvas = UI::AddCanvas(scene, "Popups", 10);
  scene.AddScope([&popups](Scope::Builder& services) {
    static PaintingScreen::RestartPopupConfiguration configuration;
    services.RegisterInstance(popups).As<Popups::IPopupCanvasProvider>();
    services.Register<TestPictures>().As<PaintingScreen::IRestartPopupImagesProvider>();
    PaintingScreen::BindRestartPopup(services, configuration);
  });
}

}  // namespace

void DefineGameTest() {
  Templates::Current().Define("TestGameplay", BuildTestGameplay);
  Scenes::Current().Define("GameTest", BuildGameTest);
}

}  // namespace Play
