#include "App/Startup/IntroScene.h"

#include "App/Startup/IntroSceneDrawing.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App::Startup {
namespace {

void BuildIntro(SceneObject& scene) {
  const AssetReference<SkeletonAsset> logo = "Intro/Intro";
  logo.Load().Forget();  // beside the ground's picture, so that the first frame comes sooner

  Camera& camera = scene.AddChild("Camera").AddComponent<Camera>();
  UI::Canvas& ground = UI::AddCanvas(scene, "Ground").In(camera, -10);
  UI::AddImage(ground, "Picture", "Backgrounds/IntroGround");

  auto& intro = scene.AddChild("Intro").AddComponent<IntroSceneDrawing>();
  intro.spineDataAsset = logo;
  intro.audioFiles = {"Sounds/WhooshEnter", "Sounds/IntroDrop",  "Sounds/IntroPop",
                      "Sounds/IntroSwirl",  "Sounds/IntroTitle", "Music/bg"};
  intro.sceneToLoad = "ModeMenu";
  intro.qnAppTitleKey = "app-name";
  intro._restoreSoundVolume = true;
}

}  // namespace

void DefineIntro() { Scenes::Current().Define("Intro", BuildIntro); }

}  // namespace App::Startup
