#include "App/ModeMenu/ModeMenuScene.h"

#include "App/BackButton/QuitGamePopup.h"
#include "App/Menus/MenuBackgrounds.h"
#include "App/ModeMenu/GlobalServicesInitializer.h"
#include "App/ModeMenu/ModeMenuController.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"

namespace App::ModeMenu {
namespace {

void BuildModeMenu(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  Menus::AddMenuBackground(scene);
  auto& view = UI::AddCanvas(scene, "Screen").Object().AddComponent<ModeMenuView>();
  BackButton::AddQuitGamePopup(scene);
  scene.AddScope([&view](Scope::Builder& services) {
    services.RegisterInstance(view);
    services.Register<GlobalServicesInitializer>();
    services.Register<ModeMenuController>();
  });
}

}  // namespace

void DefineModeMenu() {
  Menus::DefineMenuBackgrounds();
  Scenes::Current().Define("ModeMenu", BuildModeMenu);
}

}  // namespace App::ModeMenu
