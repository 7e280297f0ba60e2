#include "App/Menus/MenuBackgrounds.h"

#include "Assets/SettingsAssets.h"
#include "Scene/Templates.h"
#include "UI/UI.h"

namespace App::Menus {
namespace {

constexpr int BehindEverything = -10;

struct MenuBackgrounds : SceneTransition::BackgroundSettings {
  MenuBackgrounds() : BackgroundSettings{"MenuDefault", "MenuSeasonal"} {}
};

}  // namespace

void DefineMenuBackgrounds() {
  for (const std::string name : {"MenuDefault", "MenuSeasonal"})
    Templates::Current().Define(name, [name](SceneObject& background) {
      UI::AddImage(background, "Picture", "Backgrounds/" + name).Untouchable();
    });
}

SceneObject& AddMenuBackground(SceneObject& scene) {
  UI::Canvas& canvas = UI::AddCanvas(scene, "Background", BehindEverything);
  auto& setter = canvas.Object().AddComponent<SceneTransition::BackgroundSetter>();
  setter.settings = &SettingsAssets::Get<MenuBackgrounds>("MenuBackgrounds");
  setter.parent = canvas.Object();
  return canvas.Object();
}

}  // namespace App::Menus
