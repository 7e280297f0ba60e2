#include "App/Modes/StarsDrawing/Menu/StarsMenuScene.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "App/Menus/MenuBackButton.h"
#include "App/Menus/SoftEdge.h"
#include "App/Modes/StarsDrawing/Menu/StarsDrawingMenuController.h"
#include "App/Modes/StarsDrawing/StarsDrawing.h"
#include "App/Shell/SafeArea.h"
#include "App/Sounds/ScrollMovingSoundPlayer.h"
#include "Scene/Scenes.h"

namespace App::StarsDrawing {
namespace {

using StarsDrawingMenuView = Menus::CardsGalleryView;

constexpr Vec2 CardSize{404, 1080};
constexpr float SideMargin = 110;

void AddTwinkles(UI::Canvas& sky) {
  auto& twinkles = UI::Add<UI::ParticleGraphic>(sky, "Twinkles");
  ParticleSettings& settings = twinkles.particles.settings;
  settings.shape = FromBox{{24, 8}};
  settings.rate = 7;
  settings.speed = 0;
  settings.lifetime = {1.5f, 3.5f};
  settings.size = {0.12f, 0.42f};
  settings.sizeOverLife = Curve({{0, 0}, {0.5f, 1}, {1, 0}});
  settings.startColorTo = Color::Hex(0xFFE08A);
  settings.sprites = {UI::SpriteNamed("UI/Sparkle")};
}

SceneObject& AddSky(SceneObject& scene) {
  constexpr int BehindEverything = -10;
  UI::Canvas& sky = UI::AddCanvas(scene, "Background", BehindEverything);
  UI::AddImage(sky, "Sky", "Backgrounds/StarrySky").Untouchable();
  AddTwinkles(sky);
  return sky.Object();
}

UI::ScrollRect& AddCards(UI::Canvas& screen, StarsDrawingMenuView& view) {
  UI::ScrollRect& scroll = UI::AddScroll(screen, "Characters").Stretch().Horizontal();
  scroll.Object().AddComponent<Sounds::ScrollMovingSoundPlayer>();
  UI::Grid& grid = UI::AddGrid(scroll, "Grid").Rows(1).Cell(CardSize).Align(UI::Left);
  scroll.Show(grid.Pad({Menus::SoftEdge::Width(), 0, Shell::FromRightSide(SideMargin), 0}));
  view.cardsParent = grid.Object();
  return scroll;
}

void BuildStarsMenu(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  SceneObject& sky = AddSky(scene);
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  auto& view = screen.Object().AddComponent<StarsDrawingMenuView>();
  const Menus::GalleryMenu menu{view, AddCards(screen, view), screen};
  Menus::AddSoftEdge(*menu.scroll, sky);
  view.backButton = Menus::AddBackButton(screen);
  Menus::AddIconParticles(menu);
  scene.AddScope([menu](Scope::Builder& builder) {
    Menus::RegisterGalleryMenu(builder, menu, Describe());
    builder.Register<MenuCharacterDataLoader>();
    builder.Register<StarsCharactersSorter>();
    builder.Register<StarsMenuLoader>();
    builder.Register<StarsDrawingMenuController>().With(menu.scroll);
  });
}

}  // namespace

void DefineStarsMenu() {
  DefineStarsCard();
  Scenes::Current().Define("StarsDrawingMenu", BuildStarsMenu);
}

}  // namespace App::StarsDrawing
