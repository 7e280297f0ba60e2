#include "App/Modes/Characters/Menus/Worlds/WorldsMenuScene.h"

#include "App/Menus/MenuBackButton.h"
#include "App/Menus/MenuBackgrounds.h"
#include "App/Menus/ParentButtonService.h"
#include "App/Modes/Characters/Menus/Worlds/Bell.h"
#include "App/Modes/Characters/Menus/Worlds/MenuMascot.h"
#include "App/Modes/Characters/Menus/Worlds/WorldsMenuController.h"
#include "App/Sounds/ScrollMovingSoundPlayer.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"

namespace App::Characters {
namespace {

constexpr Vec2 CardSize{480, 636};

MenuContent& AddWorlds(UI::Canvas& screen) {
  UI::ScrollRect& scroll = UI::AddScroll(screen, "Worlds").Stretch().Horizontal();
  scroll.Object().AddComponent<Sounds::ScrollMovingSoundPlayer>();
  UI::Grid& grid = UI::AddGrid(scroll, "Grid").Rows(1).Cell(CardSize).Spacing({40, 0}).Align(UI::Left);
  scroll.Show(grid);
  auto& content = scroll.Object().AddComponent<MenuContent>();
  content.scroll = scroll;
  content.parentContent = grid;
  content.shelf = OtherApps::AddShelfButton(screen);
  return content;
}

void RegisterServices(Scope::Builder& builder, WorldsMenuSceneData& view) {
  builder.RegisterInstance(view);
  builder.Register<CardsSorter>();
  builder.Register<Menus::NewContentNotificationsService>().As<Menus::INewContentNotificationsService>();
  builder.Register<Menus::ScrollPositionSaverService>()
      .With(std::string("MainMenu"))
      .With(Ref<UI::ScrollRect>(view.menuContent->scroll))
      .As<Menus::IScrollPositionSaverService>();
  builder.Register<WorldsMenuController>();
}

void BuildWorldsMenu(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  Menus::AddMenuBackground(scene);
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  auto& view = screen.Object().AddComponent<WorldsMenuSceneData>();
  view.menuContent = AddWorlds(screen);
  AddMascot(screen);
  view.bell = AddBell(screen);
  Menus::AddParentsButton(screen);
  view.backButton = Menus::AddBackButton(screen);
  scene.AddScope([&view](Scope::Builder& builder) { RegisterServices(builder, view); });
}

}  // namespace

void DefineWorldsMenu() {
  DefineWorldCard();
  Scenes::Current().Define("MainMenu", BuildWorldsMenu);
}

}  // namespace App::Characters
