#include "App/Game/GameScene.h"

#include "App/Game/GameStateService.h"
#include "App/Game/GameplaySequenceManager.h"
#include "App/PageDrawing/DrawingContentService.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App::Game {
namespace {

constexpr int AboveTheGame = 5000;

InputBlockerView& AddInputBlocker(SceneObject& scene) {
  UI::Canvas& canvas = UI::AddCanvas(scene, "Input Blocker", AboveTheGame);
  auto& view = canvas.Object().AddComponent<InputBlockerView>();
  view._blocker = UI::AddTouchArea(canvas, "Blocker").Stretch();
  return view;
}

void BuildGame(SceneObject& scene) {
  InputBlockerView& blocker = AddInputBlocker(scene);
  scene.AddScope([&scene, &blocker](Scope::Builder& builder) {
    builder.Register<UserInputControlService>().AsSelf().As<IUserInputControl>();
    builder.RegisterInstance(blocker);
    builder.Register<GameplaySequenceManager>().With(Ref<SceneObject>(scene));
  });
}

}  // namespace

void DefineGameScene() { Scenes::Current().Define("Game", BuildGame); }

void RegisterGameServices(Scope::Builder& builder) {
  builder.Register<GameStateService>().AsSelf().As<IStateProvider>();
  builder.RegisterInstance(GameplaySequenceData::Current()).As<IGameplayProvider>();
  builder.Register<PageDrawing::DrawingContentService>();
}

}  // namespace App::Game
