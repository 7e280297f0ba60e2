#include "App/Startup/InitialSettings.h"

#include <cmath>

#include "App/AppUpdate/UpdateAppService.h"
#include "App/Menus/RateUs.h"
#include "App/Onboarding/ReminderIntervals.h"
#include "App/OtherApps/ShelfData.h"
#include "App/Startup/DeviceLanguage.h"
#include "App/Startup/ProcessSettings.h"
#include "Async/Waits.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"
#include "Toolkit/Fade/SceneTransition.h"
#include "Toolkit/Sound/BackgroundMusic.h"
#include "Toolkit/SoundManager/SoundManager.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::Startup {
namespace {

using namespace Toolkit;
using SoundManager::Kind;

std::string ShortNameOf(const std::string& file) { return file.substr(file.rfind('/') + 1); }

template <class T>
void CreateUnlessThere(const std::string& name) {
  Scenes& scenes = Scenes::Current();
  if (!scenes.Find(name)) scenes.Persistent().AddChild(name).template AddComponent<T>();
}

float SavedVolume(AppStorageKey key) { return AppSavedPrefs::GetFloat(AppSection::Core, key, 1); }

bool IsSilent(float volume) {
  return std::abs(volume) < std::max(1e-6f * std::abs(volume), 8 * std::numeric_limits<float>::denorm_min());
}

}  // namespace

void InitialSettings::OnCreated() {
  Object().AddComponent<AudioManager>();
  ExceptionInLanguages();
}

void InitialSettings::OnStart() {
  EnableMultiTouches(_multitouchInitialState);
  SetFPS(60);
  audioController = AudioManager::audioController();
  SetAnimation().Forget();
  SetAppOrientation();
  CreateControllers();
  StartGame();
}

void InitialSettings::ExceptionInLanguages() { UseDeviceLanguage(); }

void InitialSettings::SetAppOrientation() {
  const bool isLandscape = orientation == Orientation::Landscape;
  Screen::Rotations& allowed = Screen::Current().allowedRotations;
  allowed.landscapeLeft = allowed.landscapeRight = isLandscape;
  allowed.portraitUpsideDown = !isLandscape;
}

void InitialSettings::CreateControllers() {
  Toolkit::SceneTransition::_instance();
  CreateUnlessThere<OtherApps::ShelfData>("[Shelf Data Controller]");
  CreateLocalNotification();
  CreateUnlessThere<BackgroundMusic>("[Background Music Controller]");
  Scenes::Current().Persistent().AddChild("[Rate Us Controller]").AddComponent<Menus::RateUs>();
}

void InitialSettings::CreateLocalNotification() {
  const std::string name = "[Notification Controller]";
  if (Scenes::Current().Find(name)) return;
  Scenes::Current().Persistent().AddChild(name, [this](SceneObject& object) {
    auto& controller = object.AddComponent<NotificationController>();
    controller.RegisterOnStart = _registerForNotificationsOnStart;
    controller.qnAppTitleKey = qnAppTitleKey;
    using Onboarding::ReadInterval;
    ReadInterval(firstNotificationInterval, "firstNotificationInterval", controller.firstNotificationTimer);
    ReadInterval(repeatNotificationInterval, "repeatNotificationInterval",
                 controller.repeatNotificationTimer);
  });
}

Task<> InitialSettings::SetAnimation() {
  spine = co_await CreateAnimation();
  spine->State().UserEvent.Add(*this, &InitialSettings::OnUserDefinedEvent);
  spine->State().SetAnimation(1, animationName, false);
  spine->State().Completed.Add(*this, &InitialSettings::OnEndSpine);
  if (const AudioClip clip = FindAudio("bg")) SoundManager::PlaySound(clip);
  if (!_introMainAudio.empty()) SoundManager::PlayMusic(Audio::Current().Clip(_introMainAudio));
  co_await NextFrame(Lifetime());
}

Task<Ref<SkeletonAnimation>> InitialSettings::CreateAnimation() {
  const auto data = co_await spineDataAsset.Load();
  Lifetime().ThrowIfCancelled();
  if (!data) throw Failure("there is no animation " + spineDataAsset.Name());
  auto& animation = Scenes::Current().Root().AddChild("Intro Animation").AddComponent<SkeletonAnimation>();
  animation.SetAsset(data);
  co_return animation;
}

void InitialSettings::OnUserDefinedEvent(TrackEntry&, const AnimationEvent& event) {
  if (event.name != "sound") return;
  if (const AudioClip clip = FindAudio(event.text.substr(0, event.text.rfind('.'))))
    SoundManager::PlaySound(clip);
}

AudioClip InitialSettings::FindAudio(const std::string& shortName) const {
  for (const std::string& file : audioFiles)
    if (ShortNameOf(file) == shortName) return Audio::Current().Clip(file);
  return nullptr;
}

void InitialSettings::OnEndSpine(TrackEntry&) {
  if (_restoreSoundVolume) RestoreSoundsVolume();
  LoadNextScene().Forget();
}

void InitialSettings::RestoreSoundsVolume() {
  const float music = SavedVolume(AppStorageKey::MusicVolume);
  SoundManager::SetGlobalVolume(Kind::Music, music);
  BackgroundMusic::MuteBackgroundMusic(IsSilent(music));
  const float sounds = SavedVolume(AppStorageKey::SfxVolume);
  SoundManager::SetGlobalVolume(Kind::Sound, sounds);
  SoundManager::SetGlobalVolume(Kind::UISound, sounds);
}

Task<> InitialSettings::LoadNextScene() {
  if (_waitForNextSceneIdIsDetermined) {
    Log::Info("[InitialSettings] Intro animation ended, now waiting for next scene id to be determined");
    co_await NextSceneDeterminition.GetTask();
    Log::Info("[InitialSettings] Next scene id is determined, try loading scene: " + sceneToLoad);
  }
  if (_forceUpdateEnabled) {
    co_await CheckForUpdate();
    PrepareToLoadNextScene();
    co_return co_await Scenes::Current().Load(sceneToLoad);
  }
  PrepareToLoadNextScene();
  Log::Info("[InitialSettings] ForceUpdate is disabled, try loading scene: " + sceneToLoad);
  co_await Toolkit::SceneTransition::_instance().LoadSceneAsyncWithTransition(sceneToLoad, 1);
}

// One that fails is no reason to stay here.
Task<> InitialSettings::CheckForUpdate() {
  try {
    co_await AppUpdate::UpdateAppScope::Instance()->UpdateAppService().ValidateAppVersionAsync(Lifetime());
    Log::Info("[InitialSettings] ForceUpdate is enabled, is checked, try loading scene: " + sceneToLoad);
  } catch (const Cancelled&) {
    throw;
  } catch (...) {
    Log::Exception(std::current_exception());
  }
}

}  // namespace App::Startup
