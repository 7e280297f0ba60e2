#include "App/ParentSettings/ParentSwitches.h"

#include "Core/Run.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::ParentSettings {
namespace {

using namespace Toolkit;

struct Events {
  Engine::Event<> thematic;
  Engine::Event<bool> music, sounds;
};

void Store(AppStorageKey key, bool isOn) { AppSavedPrefs::SetFloat(AppSection::Core, key, isOn ? 1 : 0); }

}  // namespace

Engine::Event<>& ParentSwitches::OnThematicToggleSwitchedAction() { return Engine::OfRun<Events>().thematic; }
Engine::Event<bool>& ParentSwitches::OnMusicTogglePressed() { return Engine::OfRun<Events>().music; }
Engine::Event<bool>& ParentSwitches::OnSFXTogglePressed() { return Engine::OfRun<Events>().sounds; }

void ParentSwitches::OnMusicSwitchPressed(bool isOn) {
  OnMusicTogglePressed()(isOn);
  Store(AppStorageKey::MusicVolume, isOn);
}

void ParentSwitches::OnSFXSwitchPressed(bool isOn) {
  OnSFXTogglePressed()(isOn);
  Store(AppStorageKey::SfxVolume, isOn);
}

}  // namespace App::ParentSettings
