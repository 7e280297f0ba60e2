#include "App/Startup/StartApp.h"

#include "App/AppUpdate/UpdateAppPopupView.h"
#include "App/BackButton/EscapeButtonClickHandler.h"
#include "App/ForParents/ForParentsScene.h"
#include "App/Game/Touch/DrawingInputInterrupter.h"
#include "App/GameHost/GameScene.h"
#include "App/ModeMenu/ModeMenuScene.h"
#include "App/Onboarding/OnboardingScene.h"
#include "App/OtherApps/ShelfScene.h"
#include "App/PaintingScreen/RestartPopup.h"
#include "App/Popups/ExitPopupController.h"
#include "App/SceneTransition/LoadingScreens.h"
#include "App/SingleTouch/RecentTouchOnlyInputModule.h"
#include "App/Startup/AppMixer.h"
#include "App/Startup/AppServices.h"
#include "App/Startup/DeviceLanguage.h"
#include "App/Startup/IntroScene.h"
#include "App/Startup/Modes.h"
#include "Assets/Resources.h"
#include "Graphics/FrameRenderer.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"

namespace App {
namespace {

using namespace Engine;

void DefineScenesAndTemplates() {
  SceneTransition::DefineLoadingScreens();
  Startup::DefineIntro();
  Onboarding::DefineOnboarding();
  Startup::DefineModes();
  ModeMenu::DefineModeMenu();
  ForParents::DefineForParents();
  AppUpdate::DefineUpdateAppPopup();
  OtherApps::DefineShelfScene();
  Popups::DefineExitPopup();
  PaintingScreen::DefineRestartPopup();
  GameHost::DefineGameScene();
}

// About 20 MB that nearly every screen would load anew.
void KeepWhatScreensShare() { Resources::Keep({"Sprites/UI/", "Skeletons/VexiLom/", "Skeletons/Bin/"}); }

// However the device is held: all but a few screens, which turn it for themselves, are laid out sideways.
void TurnSideways() {
  Screen& screen = Screen::Current();
  screen.allowedRotations = {.portrait = false, .portraitUpsideDown = false};
  if (screen.Height() > screen.Width()) screen.Turn(ScreenOrientation::LandscapeLeft);
}

Task<> OpenFirstScene(std::string name) {
  std::exception_ptr failure;
  try {
    co_await Scenes::Current().Load(name);
  } catch (const Cancelled&) {
    throw;
  } catch (...) {
    Log::Exception(failure = std::current_exception(), "the first scene");
  }
  if (failure)
    co_await Scenes::Current().AppScope()->Resolve<SceneTransition::SceneTransitionService>().GoHome();
}

}  // namespace

void StartApp(const StartSettings& settings) {
  Startup::UseDeviceLanguage();
  DefineScenesAndTemplates();
  KeepWhatScreensShare();
  SetUpMixer();
  TurnSideways();
  FrameRenderer::Current();
  SceneObject& persistent = Scenes::Current().Persistent();
  EventSystem& events = SingleTouch::AddSingleTouchEvents(persistent);
  events.Object().AddComponent<Game::DrawingInputInterrupter>();
  persistent.AddChild("Escape").AddComponent<BackButton::EscapeButtonClickHandler>();
  Startup::AppServices::Build(settings.servers);
  OpenFirstScene(settings.firstScene).Forget();
}

}  // namespace App
