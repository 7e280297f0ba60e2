#include "App/ForParents/SettingsController.h"

#include "Core/Run.h"
#include "Toolkit/Sound/BackgroundMusic.h"
#include "Toolkit/SoundManager/SoundManager.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::ForParents {
namespace {

using namespace Toolkit;

struct Events {
  Engine::Event<> thematic;
  Engine::Event<bool> music, sounds;
};

void Store(AppStorageKey key, bool isOn) { AppSavedPrefs::SetFloat(AppSection::Core, key, isOn ? 1 : 0); }

}  // namespace

Engine::Event<>& SettingsController::OnThematicToggleSwitchedAction() {
  return Engine::OfRun<Events>().thematic;
}
Engine::Event<bool>& SettingsController::OnMusicTogglePressed() { return Engine::OfRun<Events>().music; }
Engine::Event<bool>& SettingsController::OnSFXTogglePressed() { return Engine::OfRun<Events>().sounds; }

void SettingsController::OnMusicSwitchPressed(bool isOn) {
  SoundManager::SetGlobalVolume(SoundManager::Kind::Music, isOn ? 1 : 0);
  BackgroundMusic::MuteBackgroundMusic(!isOn);
  OnMusicTogglePressed()(isOn);
  Store(AppStorageKey::MusicVolume, isOn);
}

void SettingsController::OnSFXSwitchPressed(bool isOn) {
  SoundManager::SetGlobalVolume(SoundManager::Kind::Sound, isOn ? 1 : 0);
  SoundManager::SetGlobalVolume(SoundManager::Kind::UISound, isOn ? 1 : 0);
  OnSFXTogglePressed()(isOn);
  Store(AppStorageKey::SfxVolume, isOn);
}

}  // namespace App::ForParents
