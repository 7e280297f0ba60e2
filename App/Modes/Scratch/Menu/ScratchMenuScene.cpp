#include "App/Modes/Scratch/Menu/ScratchMenuScene.h"

#include "App/Menus/MenuBackgrounds.h"
#include "App/Menus/RateUsHandler.h"
#include "App/Modes/Scratch/Menu/ScratchGalleryCardView.h"
#include "App/Modes/Scratch/Menu/ScratchMenuController.h"
#include "App/Seasons/ThematicView.h"
#include "App/Sounds/ScrollMovingSoundPlayer.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App::Scratch {
namespace {

constexpr Vec2 CardSize{548, 436};
constexpr float SideMargin = 60, RoomForBackButton = 250;

UI::ScrollRect& AddGallery(UI::Canvas& screen, CardsGalleryView& view) {
  UI::ScrollRect& scroll = UI::AddScroll(screen, "Gallery").Stretch().Horizontal();
  scroll.Object().AddComponent<Sounds::ScrollMovingSoundPlayer>();
  UI::Grid& grid = UI::AddGrid(scroll, "Grid").Rows(2).Cell(CardSize).Spacing({44, 44}).Align(UI::Left);
  grid.Pad({RoomForBackButton, 0, SideMargin, 0});
  grid.fillsColumnsFirst = true;
  scroll.Show(grid);
  view._cardsParent = grid.Object();
  return scroll;
}

Menus::IconParticleEffectPlayer& AddIconParticles(UI::Canvas& screen) {
  auto& effect = UI::Add<UI::ParticleGraphic>(screen, "Icon Particles");
  effect.playsAtOnce = false;
  ParticleSettings& settings = effect.particles.settings;
  settings.loops = false;
  settings.rate = 0;
  settings.bursts = {{0, 40, 50}};
  settings.shape = FromBox{{4.8f, 3.6f}, 90, 360};
  settings.lifetime = {0.7f, 1.4f};
  settings.speed = {0.5f, 3};
  settings.size = {0.25f, 0.7f};
  settings.spin = {-180, 180};
  settings.startColor = Color::Hex(0xFFC83D);
  settings.startColorTo = Color::Hex(0xF99BBB);
  settings.sizeOverLife = Curve::Line(1, 0);
  settings.sprites = {UI::SpriteNamed("UI/Star"), UI::SpriteNamed("UI/Sparkle")};
  auto& player = effect.Object().AddComponent<Menus::IconParticleEffectPlayer>();
  player._effect = effect;
  return player;
}

void RegisterServices(Scope::Builder& builder, CardsGalleryView& view, UI::ScrollRect& scroll) {
  builder.RegisterInstance(OfRun<ScratchCardsConfiguration>());
  builder.RegisterInstance(std::make_shared<Menus::GalleryViewConfiguration>("ScratchCard"));
  builder.RegisterInstance(view).AsSelf().As<Menus::ICardsParentProvider>();
  builder.Register<Menus::ScrollPositionSaverService>()
      .With(std::string("ScratchMenuLifetimeScope"))
      .With(Ref<UI::ScrollRect>(scroll))
      .As<Menus::IScrollPositionSaverService>();
  builder.Register<Menus::RateUsHandler>();
  builder.Register<ScratchGameKeyProvider>().As<Painting::IGameKeyProvider>();
  builder.Register<ScratchCardsProvider>();
  builder.Register<Menus::CardsViewFactory>();
  builder.Register<ScratchMenuController>();
}

void BuildScratchMenu(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  Menus::AddMenuBackground(scene);
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  auto& view = screen.Object().AddComponent<CardsGalleryView>();
  UI::ScrollRect& scroll = AddGallery(screen, view);
  view._effectPlayer = AddIconParticles(screen);
  view._backBtn = UI::AddButton(screen, "Back", "UI/ButtonBack").Dock(UI::TopLeft).At(40, -40);
  Seasons::MakeThematic(*view._backBtn, "UI/ButtonBack");
  scene.AddScope([&](Scope::Builder& builder) { RegisterServices(builder, view, scroll); });
}

}  // namespace

void DefineScratchMenu() {
  DefineScratchCard();
  Scenes::Current().Define("ScratchMenu", BuildScratchMenu);
}

}  // namespace App::Scratch
