#include "App/Modes/ColorByNumber/Game/ColorByNumberGameplay.h"

#include "App/Modes/ColorByNumber/Game/ColorByNumberGameController.h"
#include "App/Modes/ColorByNumber/Game/Effects/ReplayHighlighter.h"
#include "App/Modes/ColorByNumber/Game/NumbersRestartPictures.h"
#include "App/Modes/ColorByNumber/Game/Picture/PictureOrders.h"
#include "App/Painting/Effects/StarBurst.h"
#include "App/Tools/PaintingToolServices.h"
#include "App/Tools/Sounds/DrawingSoundPlayer.h"
#include "App/Tools/StandardTools.h"
#include "Scene/Templates.h"

namespace App::ColorByNumber {
namespace {

Camera& AddSnapshotCamera(SceneObject& game) {
  auto& camera = game.AddChild("Snapshot Camera").AddComponent<Camera>();
  camera.size = NumbersPicture::Side / 2;
  camera.clearColor = White;
  camera.isMain = false;
  camera.SetEnabled(false);
  return camera;
}

Game::CorrectSetParticlesEffect& AddStars(SceneObject& game) {
  SceneObject& object = game.AddChild("Stars");
  auto& stars = object.AddComponent<ParticleSystem>();
  stars.playsAtOnce = false;
  stars.SetSortingOrder(PictureOrders::Particles);
  Painting::MakeStarBurst(stars.particles.settings, 50, 60);
  stars.particles.settings.shape = FromCircle{1.2f};
  stars.particles.settings.lifetime = {0.6f, 1.1f};
  stars.particles.settings.speed = {1.5f, 4};
  auto& effect = object.AddComponent<Game::CorrectSetParticlesEffect>();
  effect.particleSystem = stars;
  return effect;
}

ColorByNumberPaletteView& AddScreen(SceneObject& game, ColorByNumberGameView& view) {
  using PaintingScreen::AddSideButton, PaintingScreen::RestartButton;
  UI::Canvas& screen = UI::AddCanvas(game, "Screen");
  PaintingScreen::AddWayBack(screen, view);
  view.restartButton = AddSideButton<RestartButton>(screen, "Replay", "UI/ButtonReplay", 380);
  return AddPalette(screen);
}

void RegisterSettings(Scope::Builder& builder) {
  builder.RegisterInstance(OfRun<ColorByNumberGameplayAnimationConfig>());
  builder.RegisterInstance(OfRun<NumbersSounds>());
  builder.Register<ColorByNumberGameState>();
}

void RegisterPicture(Scope::Builder& builder) {
  builder.Register<OpenNumbersPicture>();
  builder.Register<NumbersProgressService>();
}

void RegisterPlay(Scope::Builder& builder) {
  builder.Register<AutomaticColoringController>();
  builder.Register<FieldJudge>();
  builder.Register<ColorByNumberTouchInputController>();
  builder.Register<ColorByNumberPalettePresenter>();
  builder.Register<SpriteHighlightController>();
  builder.Register<QuarterSequence>();
}

void RegisterSoundOfBrush(Scope::Builder& builder) {
  Tools::BindDrawingSounds(builder, Tools::StandardTools::Current().registry);
  Tools::BindPaintingToolServices(builder);
}

void RegisterQuestions(Scope::Builder& builder) {
  builder.Register<NumbersRestartPictures>().As<PaintingScreen::IRestartPopupImagesProvider>();
  PaintingScreen::BindRestartPopup(builder, OfRun<PaintingScreen::RestartPopupConfiguration>());
}

void BuildColorByNumberGameplay(SceneObject& game) {
  auto& controller = game.AddComponent<ColorByNumberGameController>();
  auto& view = game.AddComponent<ColorByNumberGameView>();
  auto& quarterPlay = game.AddComponent<QuarterPlay>();
  QuarterCamera& quarterCamera = AddPictureCamera(game);
  auto& ripple = quarterCamera.Object().AddComponent<RippleEffect>();
  Camera& snapshotCamera = AddSnapshotCamera(game);
  controller.pictureParent = game.AddChild("Picture");
  quarterPlay.particles = AddStars(game);
  FingerStrokes& brush = AddBrush(game);
  ReplayHighlighter& replayHighlighter = AddReplayHighlighter(*quarterCamera.camera);
  ColorByNumberPaletteView& palette = AddScreen(game, view);
  game.AddScope([&](Scope::Builder& builder) {
    builder.RegisterInstance(controller).AsSelf().As<Game::IDrawingStateProvider>();
    PaintingScreen::RegisterGameView<ChosenNumbers>(builder, view);
    builder.RegisterInstance(quarterPlay);
    builder.RegisterInstance(quarterCamera);
    builder.RegisterInstance(ripple);
    builder.RegisterInstance(snapshotCamera);
    builder.RegisterInstance(brush);
    builder.RegisterInstance(palette);
    builder.RegisterInstance(replayHighlighter).As<PaintingScreen::IClearProgressAnimator>();
    RegisterSettings(builder);
    RegisterPicture(builder);
    RegisterPlay(builder);
    RegisterSoundOfBrush(builder);
    RegisterQuestions(builder);
  });
}

}  // namespace

void DefineColorByNumberGameplay() {
  DefineColorByNumberPicture();
  Templates::Current().Define("ColorByNumberGameplay", BuildColorByNumberGameplay);
}

}  // namespace App::ColorByNumber
