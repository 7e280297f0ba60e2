#include "App/ModeMenu/ModeMenuScene.h"

#include "App/Menus/MenuBackgrounds.h"
#include "App/Menus/ParentButtonService.h"
#include "App/ModeMenu/FlyAnimationPlayer.h"
#include "App/ModeMenu/GlobalServicesInitializer.h"
#include "App/ModeMenu/ModeMenuController.h"
#include "App/ModeMenu/ThematicPopupEventsHandler.h"
#include "App/Popups/QuitGamePopup.h"
#include "App/Seasons/ChristmasGarlandView.h"
#include "App/Seasons/Snow.h"
#include "App/Seasons/ThemeChecker.h"
#include "App/Seasons/ThemeOffer.h"
#include "App/Sounds/ScrollMovingSoundPlayer.h"
#include "Scene/Scenes.h"

namespace App::ModeMenu {
namespace {

void AddSnowInItsSeason(UI::Canvas& screen) {
  SceneObject& snow = UI::AddGroup(screen, "Snowfall").Hide().Object();
  Seasons::AddSnow(snow);
  screen.Object().AddComponent<Seasons::ThematicSwitchView>().enableIfThematic = {snow};
}

ModeMenuView& AddCards(UI::Canvas& screen) {
  UI::ScrollRect& scroll = UI::AddScroll(screen, "Cards").Stretch().Horizontal();
  scroll.Object().AddComponent<Sounds::ScrollMovingSoundPlayer>();
  UI::Grid& grid = UI::AddGrid(scroll, "Grid").Align(UI::Left);
  scroll.Show(grid);
  auto& view = scroll.Object().AddComponent<ModeMenuView>();
  view.scrollRect = scroll;
  view.grid = grid;
  return view;
}

void RegisterServices(Scope::Builder& builder, ModeMenuView& view) {
  builder.RegisterInstance(ModeMenuSettings::Current());
  builder.RegisterInstance(view);
  builder.Register<Menus::ScrollPositionSaverService>()
      .With(std::string("ModeMenu"))
      .With(Ref<UI::ScrollRect>(view.scrollRect))
      .As<Menus::IScrollPositionSaverService>();
  builder.Register<GlobalServicesInitializer>();
  builder.Register<ThematicPopupEventsHandler>();
  builder.Register<Menus::NewContentNotificationsService>().As<Menus::INewContentNotificationsService>();
  builder.Register<Shell::FirstLaunchInfoService>();
  builder.Register<ModeMenuNewContentChecker>();
  builder.Register<ModeAnimationPlayer>();
  builder.Register<ModeMenuController>();
}

void BuildModeMenu(SceneObject& scene) {
  scene.AddComponent<Seasons::ThemeChecker>().settings = &Seasons::ThematicEventSettings::Current();
  scene.AddChild("Camera").AddComponent<Camera>();
  Menus::AddMenuBackground(scene);
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  AddSnowInItsSeason(screen);
  AddBalloon(screen);
  Seasons::AddGarland(screen);
  const Ref<ModeMenuView> view = AddCards(screen);
  AddPaperPlane(screen);
  Menus::AddParentsButton(screen);
  const Ref<Popups::QuestionWindow> quitQuestion = Popups::AddQuitGamePopup(scene);
  const Ref<Seasons::ThemeOffer> offer = Seasons::AddThemeOffer(scene);
  scene.AddScope([view, quitQuestion, offer](Scope::Builder& builder) {
    builder.RegisterInstance(*quitQuestion);
    builder.RegisterInstance(*offer);
    RegisterServices(builder, *view);
  });
}

}  // namespace

void DefineModeMenu() {
  DefineModeCards();
  Menus::DefineMenuBackgrounds();
  Scenes::Current().Define("ModeMenu", BuildModeMenu);
}

}  // namespace App::ModeMenu
