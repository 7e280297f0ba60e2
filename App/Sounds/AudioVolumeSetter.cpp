#include "App/Sounds/AudioVolumeSetter.h"

#include "App/ParentSettings/ParentSwitches.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::Sounds {

using ParentSettings::ParentSwitches;
using Toolkit::AppSection, Toolkit::AppStorageKey;

float AudioVolumeSetter::MusicVolume() {
  return Toolkit::AppSavedPrefs::GetFloat(AppSection::Core, AppStorageKey::MusicVolume, 1);
}
float AudioVolumeSetter::SFXVolume() {
  return Toolkit::AppSavedPrefs::GetFloat(AppSection::Core, AppStorageKey::SfxVolume, 1);
}

void AudioVolumeSetter::Start() {
  _mixerGroupVolume_music.emplace(_audioSettings.audioMixerGroupDataMusic);
  _mixerGroupVolume_sfx.emplace(_audioSettings.audioMixerGroupDataSfx);
  ParentSwitches::OnMusicTogglePressed().Add(*this, &AudioVolumeSetter::MusicToggleHandler);
  ParentSwitches::OnSFXTogglePressed().Add(*this, &AudioVolumeSetter::SFXToggleHandler);
  UpdateMusicVolume(MusicVolume() == 0);
  UpdateSFXVolume(SFXVolume() == 0);
}

void AudioVolumeSetter::Dispose() {
  ParentSwitches::OnMusicTogglePressed().Remove(*this, &AudioVolumeSetter::MusicToggleHandler);
  ParentSwitches::OnSFXTogglePressed().Remove(*this, &AudioVolumeSetter::SFXToggleHandler);
}

// Without sounds the music has no reason to get quieter.
void AudioVolumeSetter::UpdateSFXVolume(bool isMute) {
  _mixerGroupVolume_sfx->SetMute(isMute);
  _mixerGroupVolume_music->SetActiveDuckThreshold(!isMute);
}

}  // namespace App::Sounds
