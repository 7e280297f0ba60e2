#include "App/ModeMenu/ModeMenuScene.h"

#include "Graphics/Camera.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App::ModeMenu {
namespace {

using namespace Engine;

void BuildModeMenu(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  UI::AddImage(UI::AddCanvas(scene, "Screen"), "Background", "Backgrounds/MenuDefault");
}

}  // namespace

void DefineModeMenu() { Scenes::Current().Define("ModeMenu", BuildModeMenu); }

}  // namespace App::ModeMenu
