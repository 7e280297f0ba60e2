#include "Support/AllModesScene.h"

#include "App/ModeMenu/ModeMenuSettings.h"
#include "Scene/Scenes.h"

namespace Play {

using namespace Engine;
using namespace App::ModeMenu;

void DefineAllModes() {
  Scenes::Current().Define("AllModes", [](SceneObject&) {
    Scenes& scenes = Scenes::Current();
    ModeMenuSettings::Current().Modes = AllModes();
    for (const ModeSettings& mode : AllModes())
      if (!scenes.IsDefined(mode.SceneName)) scenes.Define(mode.SceneName, [](SceneObject&) {});
    scenes.Load("ModeMenu").Forget();
  });
}

}  // namespace Play
