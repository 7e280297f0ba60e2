/*
 * Describes the scene "MainMenu" and hands its builder to Scenes. BuildMainMenu() puts up the
 * camera, the background, the scrolling row of worlds and the back button, keeps the last two in
 * one MainMenuSceneData, and then adds a scope in which the controller and its services are
 * registered around that view.
 */
#include "App/Modes/PageDrawing/Menus/Worlds/MainMenuScene.h"

#include "App/DeviceInfo/DeviceInfo.h"
#include "App/Menus/MenuBackgrounds.h"
#include "App/Modes/PageDrawing/Menus/Worlds/MainMenuController.h"
#include "App/Seasons/ThematicView.h"
#include "App/Sounds/ScrollMovingSoundPlayer.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"

namespace App::PageDrawing {
namespace {

constexpr Vec2 CardSize{480, 636};

UI::ScrollRect& AddWorlds(UI::Canvas& screen) {
  UI::ScrollRect& scroll = UI::AddScroll(screen, "Worlds").Stretch().Horizontal();
  scroll.Object().AddComponent<Sounds::ScrollMovingSoundPlayer>();
  // MenuContent::SetSettingsContent() sets the same two margins, so change them together.
  const float side = DeviceInfo::IsDeviceRatioBiggerThan2() ? 160 : 84;
  UI::Grid& grid = UI::AddGrid(scroll, "Grid").Rows(1).Cell(CardSize).Spacing({40, 0}).Align(UI::Left);
  scroll.Show(grid.Pad({side, 0, side, 0}));
  return scroll;
}

void RegisterServices(Scope::Builder& builder, MainMenuSceneData& view) {
  builder.RegisterInstance(view);
  builder.Register<CardsSorter>();
  builder.Register<Menus::NewContentNotificationsService>().As<Menus::INewContentNotificationsService>();
  builder.Register<Menus::ScrollPositionSaverService>()
      .With(std::string("MainMenuLifetimeScope"))
      .With(Ref<UI::ScrollRect>(view.Scroll))
      .As<Menus::IScrollPositionSaverService>();
  builder.Register<MainMenuController>();
}

void BuildMainMenu(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  Menus::AddMenuBackground(scene);
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  auto& view = screen.Object().AddComponent<MainMenuSceneData>();
  view.Scroll = AddWorlds(screen);
  view.BackButton = UI::AddButton(screen, "Back", "UI/ButtonBack").Dock(UI::TopLeft).At(40, -40);
  Seasons::MakeThematic(*view.BackButton, "UI/ButtonBack");
  // The scope comes last, because RegisterServices() hands on view.Scroll, which has to be set by
  // then. The view is captured by reference and belongs to the screen's object.
  scene.AddScope([&view](Scope::Builder& builder) { RegisterServices(builder, view); });
}

}  // namespace

void DefineMainMenu() {
  // The card is defined first, so that it is there before the scene can be built.
  DefineWorldCard();
  Scenes::Current().Define("MainMenu", BuildMainMenu);
}

}  // namespace App::PageDrawing
