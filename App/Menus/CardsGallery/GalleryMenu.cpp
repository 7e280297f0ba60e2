#include "App/Menus/CardsGallery/GalleryMenu.h"

#include <cmath>

#include "App/Menus/CardsGallery/GalleryMenuController.h"
#include "App/Menus/MenuBackButton.h"
#include "App/Menus/MenuBackgrounds.h"
#include "App/Menus/RateUsHandler.h"
#include "App/Menus/SoftEdge.h"
#include "App/Painting/Effects/StarBurst.h"
#include "App/Shell/SafeArea.h"
#include "App/Sounds/ScrollMovingSoundPlayer.h"
#include "Graphics/Camera.h"
#include "Toolkit/Screen/ScreenUtils.h"
#include "UI/FollowScreen.h"

namespace App::Menus {
namespace {

constexpr float SideMargin = 60, Gap = 44;

// Cards get a bit smaller where else no part of the next column would be in view: it shows the child that
// there are more.
float ScaleOfCards(float width) {
  constexpr float LeastOfNext = 0.25f;
  const float room = Toolkit::ScreenUtils::ScreenWidthUI() - SoftEdge::Width();
  const float columns = std::floor((room + Gap) / (width + Gap));
  return std::min(1.0f, (room - columns * Gap) / (columns + LeastOfNext) / width);
}

UI::ScrollRect& AddCards(UI::Canvas& screen, CardsGalleryView& view, Vec2 cardSize) {
  UI::ScrollRect& scroll = UI::AddScroll(screen, "Gallery").Stretch().Horizontal();
  scroll.Object().AddComponent<Sounds::ScrollMovingSoundPlayer>();
  UI::Grid& grid = UI::AddGrid(scroll, "Grid").Rows(2).Spacing({Gap, Gap}).Align(UI::Left);
  grid.fillsColumnsFirst = true;
  UI::FollowScreen({grid, [&grid, cardSize] {
                      grid.Cell(cardSize * ScaleOfCards(cardSize.x));
                      grid.Pad({SoftEdge::Width(), 0, Shell::FromRightSide(SideMargin), 0});
                    }});
  scroll.Show(grid);
  view.cardsParent = grid.Object();
  return scroll;
}

}  // namespace

GalleryMenu AddGalleryMenu(SceneObject& scene, Vec2 cardSize) {
  scene.AddChild("Camera").AddComponent<Camera>();
  SceneObject& background = AddMenuBackground(scene);
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  auto& view = screen.Object().AddComponent<CardsGalleryView>();
  UI::ScrollRect& scroll = AddCards(screen, view, cardSize);
  AddSoftEdge(scroll, background);
  view.backButton = AddBackButton(screen);
  return {view, scroll, screen};
}

void AddIconParticles(const GalleryMenu& menu) {
  auto& effect = UI::Add<UI::ParticleGraphic>(*menu.screen, "Icon Particles");
  effect.playsAtOnce = false;
  ParticleSettings& settings = effect.particles.settings;
  Painting::MakeStarBurst(settings, 40, 50);
  settings.shape = FromBox{{4.8f, 3.6f}, 90, 360};
  settings.lifetime = {0.7f, 1.4f};
  settings.speed = {0.5f, 3};
  auto& player = effect.Object().AddComponent<IconParticleEffectPlayer>();
  player.effect = effect;
  menu.view->effectPlayer = player;
}

void RegisterGalleryMenu(Scope::Builder& builder, const GalleryMenu& menu, const Game::GameMode& mode) {
  builder.RegisterInstance(std::make_shared<Game::GameMode>(mode));
  builder.RegisterInstance(std::make_shared<GalleryViewConfiguration>(mode.id + "Card"));
  builder.RegisterInstance(*menu.view).AsSelf().As<ICardsParentProvider>();
  builder.Register<ScrollPositionSaverService>()
      .With(mode.menu)
      .With(menu.scroll)
      .As<IScrollPositionSaverService>();
  builder.Register<RateUsHandler>();
  builder.Register<CardsViewFactory>();
  builder.Register<GalleryServices>();
}

void FillFramedCard(SceneObject& card, GalleryCardView& view) {
  constexpr float PictureMargin = 14;
  UI::Image& frame = card.AddComponent<UI::Image>().Sprite("UI/CardFrame");
  UI::Image& window = UI::AddImage(card, "Window", "UI/CardWindow").Untouchable().Stretch(20, 29, 20, 19);
  view.button = UI::MakeButton(frame).PressedScale(0.95f);
  view.defaultIconImage = UI::AddImage(window, "Icon").Untouchable().Stretch(PictureMargin);
  view.loadedIconImage = UI::AddImage(window, "Drawing").Untouchable().Stretch(PictureMargin).Hide();
  view.rect = UI::RectOf(card);
}

}  // namespace App::Menus
