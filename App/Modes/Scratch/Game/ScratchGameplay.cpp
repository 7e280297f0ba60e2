#include "App/Modes/Scratch/Game/ScratchGameplay.h"

#include "App/Modes/Scratch/Game/ScratchGameController.h"
#include "App/SystemCapabilities/SystemCapabilitiesService.h"
#include "App/ThenColor/ThenColorGame.h"
#include "App/Tools/Sounds/ToolRegistryConfig.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::Scratch {
namespace {

struct CoverParts {
  Ref<ScratchStageContext> context;
  Ref<ScratchStageProgressChecker> checker;
  Ref<ScratchParticlesService> particles;
};

CoverParts AddCoverParts(SceneObject& game, SceneObject& page) {
  ScratchStageContext& context = AddCover(page);
  auto& checker = game.AddComponent<ScratchStageProgressChecker>();
  checker.context = context;
  checker.SetEnabled(false);
  return {context, checker, AddScratchParticles(game, context)};
}

// The standard sounds, except that DrawMarker, the tool in hand while the child scratches, sounds like
// scratching. On weak devices the sounds don't follow the finger's speed.
std::shared_ptr<Tools::ToolRegistryConfig> MakeToolSounds(bool isStrongDevice) {
  const auto sounds = std::make_shared<Tools::ToolRegistryConfig>(Tools::MakeStandardToolRegistry());
  sounds->Initialize();
  for (Tools::DrawingSoundInfo& sound : sounds->GetConfigFor(Tools::ToolType::DrawMarker)->drawingSounds)
    sound.loopSound.clips = {"Sounds/ToolScratch"};
  if (!isStrongDevice) sounds->MakeSteady();
  return sounds;
}

void RegisterScratching(Scope::Builder& builder, const CoverParts& cover) {
  builder.RegisterInstance(*cover.context);
  builder.RegisterInstance(*cover.checker);
  builder.RegisterInstance(*cover.particles);
  builder.RegisterInstance(OfRun<CanvasColorsConfiguration>());
  builder.Register<CanvasColorSetter>();
  builder.Register<ScratchStage>().As<ThenColor::FirstStage>();
  builder.Register<ScratchProgressService>()
      .AsSelf()
      .As<ThenColor::ThenColorProgress, Painting::CanvasProgress>();
}

void BuildScratchGameplay(SceneObject& game) {
  auto& controller = game.AddComponent<ScratchGameController>();
  auto& view = game.AddComponent<ScratchGameView>();
  const auto parts = ThenColor::AddThenColorGame(game, controller, view);
  const CoverParts cover = AddCoverParts(game, parts.game.canvas->Object());
  const auto& capabilities =
      Scenes::Current().AppScope()->Resolve<SystemCapability::SystemCapabilitiesService>();
  const bool isStrong = capabilities.IsSupported(SystemCapability::CapabilitiesKeys::SupportsNewBrushesKey);
  game.AddScope([=, &view](Scope::Builder& builder) {
    ThenColor::RegisterThenColorGame<ChosenScratch>(builder, parts);
    builder.RegisterInstance(MakeToolSounds(isStrong));
    builder.RegisterInstance(view);
    RegisterScratching(builder, cover);
  });
}

}  // namespace

void DefineScratchGameplay() { Templates::Current().Define("ScratchGameplay", BuildScratchGameplay); }

}  // namespace App::Scratch
