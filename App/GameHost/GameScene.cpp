#include "App/GameHost/GameScene.h"

#include "App/Game/GameStateService.h"
#include "App/GameHost/GameRunner.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App::GameHost {
namespace {

constexpr int AboveTheGame = 5000;

Game::InputBlockerView& AddInputBlocker(SceneObject& scene) {
  UI::Canvas& canvas = UI::AddCanvas(scene, "Input Blocker", AboveTheGame);
  auto& view = canvas.Object().AddComponent<Game::InputBlockerView>();
  view.blocker = UI::AddTouchArea(canvas, "Blocker").Stretch();
  return view;
}

void BuildGame(SceneObject& scene) {
  Game::InputBlockerView& blocker = AddInputBlocker(scene);
  scene.AddScope([&scene, &blocker](Scope::Builder& builder) {
    builder.Register<Game::UserInputControlService>();
    builder.RegisterInstance(blocker);
    builder.Register<GameRunner>().With(Ref<SceneObject>(scene));
  });
}

}  // namespace

void DefineGameScene() { Scenes::Current().Define("Game", BuildGame); }

void RegisterGameServices(Scope::Builder& builder) {
  builder.Register<Game::GameStateService>().AsSelf().As<Game::IStateProvider>();
  builder.RegisterInstance(Game::ChosenMode::Current());
}

}  // namespace App::GameHost
