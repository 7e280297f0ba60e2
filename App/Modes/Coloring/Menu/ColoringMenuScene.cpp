#include "App/Modes/Coloring/Menu/ColoringMenuScene.h"

#include "App/Menus/MenuBackgrounds.h"
#include "App/Menus/RateUsHandler.h"
#include "App/Modes/Coloring/Menu/ColoringMenuController.h"
#include "App/Seasons/ThematicView.h"
#include "App/Sounds/ScrollMovingSoundPlayer.h"
#include "Assets/SettingsAssets.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App::Coloring {
namespace {

constexpr Vec2 CardSize{548, 436};
constexpr float SideMargin = 60, RoomForBackButton = 250;

UI::ScrollRect& AddGallery(UI::Canvas& screen, ColoringMenuView& view) {
  UI::ScrollRect& scroll = UI::AddScroll(screen, "Gallery").Stretch().Horizontal();
  scroll.Object().AddComponent<Sounds::ScrollMovingSoundPlayer>();
  UI::Grid& grid = UI::AddGrid(scroll, "Grid").Rows(2).Cell(CardSize).Spacing({44, 44}).Align(UI::Left);
  grid.Pad({RoomForBackButton, 0, SideMargin, 0});
  grid.fillsColumnsFirst = true;
  scroll.Show(grid);
  auto& cards = grid.Object().AddComponent<ColoringCardsProvider>();
  cards._parent = grid.Object();
  view._cardsProvider = cards;
  return scroll;
}

void RegisterServices(Scope::Builder& builder, ColoringMenuView& view, UI::ScrollRect& scroll) {
  builder.RegisterInstance(SettingsAssets::Get<ColoringCardsConfig>("ColoringCards"));
  builder.RegisterInstance(view);
  builder.Register<Menus::ScrollPositionSaverService>()
      .With(std::string("ColoringMenuLifetimescope"))
      .With(Ref<UI::ScrollRect>(scroll))
      .As<Menus::IScrollPositionSaverService>();
  builder.Register<Menus::RateUsHandler>();
  builder.Register<InBuildColoringDataProvider>().As<IColoringCardsDataProvider>();
  builder.Register<ColoringGameKeyProvider>().As<Painting::IGameKeyProvider>();
  builder.Register<ColoringMenuController>();
}

void BuildColoringMenu(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  Menus::AddMenuBackground(scene);
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  auto& view = screen.Object().AddComponent<ColoringMenuView>();
  UI::ScrollRect& scroll = AddGallery(screen, view);
  view._backBtn = UI::AddButton(screen, "Back", "UI/ButtonBack").Dock(UI::TopLeft).At(40, -40);
  Seasons::MakeThematic(*view._backBtn, "UI/ButtonBack");
  scene.AddScope([&](Scope::Builder& builder) { RegisterServices(builder, view, scroll); });
}

}  // namespace

void DefineColoringMenu() {
  DefineColoringCard();
  Scenes::Current().Define("ColoringMenu", BuildColoringMenu);
}

}  // namespace App::Coloring
