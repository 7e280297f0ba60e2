#include "App/Startup/IntroScene.h"

#include "App/Startup/IntroSceneDrawing.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App::Startup {
namespace {

// Nothing waits for the ground: until it is there, it is plain sky.
Task<> AddGround(Ref<UI::Canvas> canvas) {
  const Ref<UI::Image> ground = UI::AddImage(*canvas, "Ground").Color(Color::Hex(0x9ADCEE)).Stretch();
  co_await UI::LoadPicture(ground, "Backgrounds/IntroGround");
  if (ground) ground->SetColor(White);
}

void BuildIntro(SceneObject& scene) {
  const AssetReference<SkeletonAsset> logo = "Intro/Intro";
  logo.Load().Forget();  // beside the first frame

  Camera& camera = scene.AddChild("Camera").AddComponent<Camera>();
  AddGround(UI::AddCanvas(scene, "Behind").In(camera, -10)).Forget();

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
