#include "App/Modes/Scratch/Game/ScratchGameplay.h"

#include "App/Modes/Scratch/Game/ScratchGameController.h"
#include "App/Modes/Scratch/Game/ScratchRestartImages.h"
#include "App/Painting/Progress/BindProgressServiceExtension.h"
#include "App/PaintingScreen/PaintingGame.h"
#include "App/Tools/Sounds/ToolRegistryConfig.h"
#include "Scene/Templates.h"

namespace App::Scratch {
namespace {

struct CoverParts {
  Ref<ScratchStageContext> context;
  Ref<ScratchStageProgressChecker> checker;
  Ref<ScratchParticles> particles;
};

CoverParts AddCoverParts(SceneObject& game, SceneObject& page) {
  ScratchStageContext& context = AddCover(page);
  auto& checker = game.AddComponent<ScratchStageProgressChecker>();
  checker.context = context;
  checker.SetEnabled(false);
  return {context, checker, AddScratchParticles(game, context)};
}

// The standard ones, but what the cover is scratched with sounds like it.
std::shared_ptr<Tools::ToolRegistryConfig> MakeToolSounds() {
  const auto sounds = std::make_shared<Tools::ToolRegistryConfig>(Tools::MakeStandardToolRegistry());
  sounds->Initialize();
  for (Tools::DrawingSoundInfo& sound : sounds->GetConfigFor(Tools::ToolType::DrawMarker)->DrawingSounds)
    sound.LoopSound.clips = {"Sounds/ToolScratch"};
  return sounds;
}

void RegisterStages(Scope::Builder& builder, const CoverParts& cover) {
  builder.RegisterInstance(*cover.context);
  builder.RegisterInstance(*cover.checker);
  builder.RegisterInstance(*cover.particles);
  builder.RegisterInstance(OfRun<CanvasColorsConfiguration>());
  builder.Register<CanvasColorSetter>();
  builder.Register<ScratchStage>();
  builder.Register<ColoringStage>();
  builder.Register<GameStagesStateMachine>();
  builder.Register<PaintingScreen::BrandBoostController>();
}

void RegisterSaves(Scope::Builder& builder, const PaintingScreen::PaintingGameParts& parts) {
  builder.Register<ScratchContentServiceProvider>().As<Painting::IContentServiceProvider>();
  builder.Register<ScratchGameKeyProvider>().As<Painting::IGameKeyProvider>();
  Painting::BindWrapperProgressService(builder, *parts.canvas);
  builder.Register<ScratchProgressService>().AsSelf().As<Painting::CanvasProgress>();
}

void RegisterQuestions(Scope::Builder& builder, const PaintingScreen::PaintingGameParts& parts) {
  builder.Register<ScratchRestartImages>().As<PaintingScreen::IRestartPopupImagesProvider>();
  PaintingScreen::BindRestartQuestion(builder, *parts.clearButton, *parts.clearPopup);
}

void BuildScratchGameplay(SceneObject& game) {
  auto& controller = game.AddComponent<ScratchGameController>();
  auto& view = game.AddComponent<NavigationGUI>();
  const auto parts = PaintingScreen::AddPaintingGame(game, controller, view);
  SceneObject& page = parts.canvas->Object();
  view._cardParent = page.AddChild("Card");
  auto& layers = PaintingScreen::AddLayerSelection(page);
  layers.SetEnabled(false);
  parts.releaseParticles->manualSubscription = true;
  auto& pageFlip = PaintingScreen::AddPageFlip(game);
  const CoverParts cover = AddCoverParts(game, page);
  game.AddScope([=, &view, &layers, &pageFlip](Scope::Builder& builder) {
    PaintingScreen::RegisterCanvasGame(builder, parts);
    builder.RegisterInstance(MakeToolSounds());
    builder.RegisterInstance(view).AsSelf().As<PaintingScreen::PictureGameView>();
    builder.RegisterInstance(layers);
    builder.RegisterInstance(*parts.releaseParticles);
    PaintingScreen::BindClearProgressHandler(builder, pageFlip);
    RegisterSaves(builder, parts);
    RegisterStages(builder, cover);
    RegisterQuestions(builder, parts);
  });
}

}  // namespace

void DefineScratchGameplay() { Templates::Current().Define("ScratchGameplay", BuildScratchGameplay); }

}  // namespace App::Scratch
