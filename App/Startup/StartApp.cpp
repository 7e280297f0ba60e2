#include "App/Startup/StartApp.h"

#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App {

using namespace Engine;

void StartApp(const StartSettings&) {
  Scenes::Current().Define("Intro", [](SceneObject& root) {
    UI::Canvas& canvas = UI::AddCanvas(root, "Canvas");
    UI::AddImage(canvas, "Ground", "Backgrounds/IntroGround");
  });
  Scenes::Current().Load("Intro").Forget();
}

}  // namespace App
