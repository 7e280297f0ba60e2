#include "App/Modes/DotToDot/Game/DotToDotGameplay.h"

#include "App/Modes/DotToDot/Content/DotToDotCards.h"
#include "App/Modes/DotToDot/Game/DotToDotColoringStage.h"
#include "App/Modes/DotToDot/Game/DotToDotGameController.h"
#include "App/Modes/DotToDot/Game/DotToDotJoiningStage.h"
#include "App/Modes/DotToDot/Game/Picture/DotToDotLayers.h"
#include "App/Painting/Effects/StarBurst.h"
#include "App/ThenColor/ThenColorGame.h"
#include "Scene/Templates.h"

namespace App::DotToDot {
namespace {

using DotToDotGameView = ThenColor::ThenColorView;

Game::CorrectSetParticlesEffect& AddStageCompleteParticle(SceneObject& game) {
  SceneObject& burst = game.AddChild("Stage Complete");
  auto& system = burst.AddComponent<ParticleSystem>();
  system.playsAtOnce = false;
  system.SetSortingOrder(DotToDotLayers::Sparks);
  ParticleSettings& settings = system.particles.settings;
  Painting::MakeStarBurst(settings, 60, 70);
  settings.lifetime = {0.6f, 1.1f};
  settings.speed = {1.5f, 4};
  auto& complete = burst.AddComponent<Game::CorrectSetParticlesEffect>();
  complete.particleSystem = system;
  return complete;
}

void RegisterConnecting(Scope::Builder& builder) {
  builder.Register<DotToDotPictureHolder>();
  builder.Register<DotToDotPointService>();
  builder.Register<VibrationService>();
  builder.Register<DotToDotHighlighterProvider>();
  builder.Register<DotToDotDragFeedbackService>();
  builder.Register<DotToDotTouchInputService>();
  builder.Register<DotToDotLineDragController>();
  builder.Register<DotToDotStarRun>();
  builder.Register<DotToDotJoiningStage>().AsSelf().As<ThenColor::FirstStage>();
  builder.Register<DotToDotColoringStage>().As<ThenColor::ColoringStage>();
  builder.Register<DotToDotConnectionProgressService>()
      .AsSelf()
      .As<ThenColor::ThenColorProgress, Painting::CanvasProgress>();
}

void BuildDotToDotGameplay(SceneObject& game) {
  auto& controller = game.AddComponent<DotToDotGameController>();
  auto& view = game.AddComponent<DotToDotGameView>();
  const auto parts = ThenColor::AddThenColorGame(game, controller, view);
  auto& star = AddStar(parts.game.canvas->Object());
  auto& stageComplete = AddStageCompleteParticle(game);
  game.AddScope([=, &star, &stageComplete](Scope::Builder& builder) {
    ThenColor::RegisterThenColorGame<ChosenDots>(builder, parts);
    builder.RegisterInstance(star);
    builder.RegisterInstance(stageComplete);
    RegisterConnecting(builder);
  });
}

}  // namespace

void DefineDotToDotGameplay() {
  DefineDotToDotPicture();
  Templates::Current().Define("DotToDotGameplay", BuildDotToDotGameplay);
}

}  // namespace App::DotToDot
