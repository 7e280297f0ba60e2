#include "App/Modes/Characters/Game/CharacterGameplay.h"

#include "App/Modes/Characters/Game/CharacterGameController.h"
#include "App/Modes/Characters/Recommendations/RecommendationsService.h"
#include "App/Modes/Characters/Screen/DrawingScreen.h"
#include "App/Painting/Effects/ParticlesPlayer.h"
#include "App/PaintingScreen/PaintingGame.h"
#include "Input/Raycaster.h"
#include "Scene/Templates.h"

namespace App::Characters {
namespace {

constexpr int GroundOrder = -200;

CameraController& AddCamera(SceneObject& game) {
  SceneObject& object = game.AddChild("Camera");
  object.AddComponent<Camera>();
  object.AddComponent<ColliderRaycaster>();
  auto& ground = object.AddChild("Ground").AddComponent<SpriteRenderer>();
  ground.SetSprite(UI::SpriteNamed("Backgrounds/GameDefault"));
  ground.SetSortingOrder(GroundOrder);
  ground.material = OpaqueMaterial();
  ground.Object().AddComponent<BackgroundView>();
  auto& controller = object.AddComponent<CameraController>();
  controller.ground = ground.Object();
  return controller;
}

Camera& AddSnapCamera(SceneObject& game) {
  auto& camera = game.AddChild("Snapshot Camera").AddComponent<Camera>();
  camera.clearColor = White;
  camera.isMain = false;
  camera.SetEnabled(false);
  return camera;
}

CharacterPage& AddPage(SceneObject& game, CameraController& camera) {
  auto& page = game.AddComponent<CharacterPage>();
  auto& pieces = game.AddComponent<PieceController>();
  SceneObject& character = game.AddChild("Character");
  pieces.boxPaintings = character.AddChild("Paintings");
  pieces.boxDecor = character.AddChild("Decor");
  pieces.boxPreviews = game.AddChild("Previews");
  pieces.boxTemplates = game.AddChild("Templates");
  pieces.boxStencils = game.AddChild("Stencils");
  page.pieces = pieces;
  page.character = character.AddComponent<SpriteTapHandler>();
  page.stage = game.AddChild("Stage");
  page.camera = camera;
  return page;
}

void BuildGameplay(SceneObject& game) {
  auto& self = game.AddComponent<CharacterGameController>();
  CameraController& camera = AddCamera(game);
  Camera& snapCamera = AddSnapCamera(game);
  CharacterPage& page = AddPage(game, camera);
  auto& tracing = game.AddComponent<TracingStage>();
  auto& animation = game.AddComponent<AnimationStage>();
  AnimateButtonsView& buttons = AddAnimateButtons(game);
  auto& view = game.AddComponent<CharacterGameView>();
  view.animateButtonsView = buttons;
  const PaintingScreen::PaintingButtons screen = AddDrawingScreen(game, view);
  RecommendationPanelView& recommendations = AddRecommendationPanel(game);
  screen.clearButton->onClick.Add(recommendations, &RecommendationPanelView::Hide);
  recommendations.covers.Add(animation, &AnimationStage::MakeRoom);
  auto& switcher = game.AddChild("Tools").AddComponent<Tools::ToolsSwitcher>();
  Tools::TrailEffectsProvider& trails = Tools::AddTrailEffects(game);
  Tools::AddNumbersAndLetters(trails);

  tracing.page = animation.page = self.page = page;
  animation.buttons = buttons;
  animation.view = self.view = view;
  self.savePopup = AddChooseDrawingSavePopup(*view.popupCanvas);
  self.tracing = tracing;
  self.animation = animation;
  self.trails = trails;
  Painting::ParticlesPlayer& particles = Painting::AddReleaseParticles(game, camera.Object().Get<Camera>());
  particles.manualSubscription = true;
  self.releaseParticles = *particles.effectOnRelease;

  game.AddScope([&, screen](Scope::Builder& services) {
    services.RegisterInstance(self).AsSelf().As<Game::IDrawingStateProvider>();
    services.RegisterInstance(page);
    services.RegisterInstance(tracing);
    services.RegisterInstance(snapCamera);
    services.Register<BackgroundProvider>();
    services.Register<CharacterProgress>();
    services.Register<DrawingEvents>();
    services.Register<Game::CharacterAnimator>();
    RegisterRecommendations(services, recommendations);
    PaintingScreen::RegisterGameView<ChosenCharacter>(services, view);
    services.RegisterInstance(*view.undoButton);
    services.Register<PaintingScreen::UndoButtonService>();
    PaintingScreen::BindClearProgressService(services, *screen.clearButton, *screen.clearPopup);
    PaintingScreen::RegisterTools(services, switcher, *screen.shelves);
  });
}

}  // namespace

void DefineCharacterGameplay() { Templates::Current().Define("DoodleSheetsGameplay", BuildGameplay); }

}  // namespace App::Characters
