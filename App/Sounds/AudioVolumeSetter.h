#pragma once
#include <optional>

#include "App/Sounds/AudioMixerGroupVolume.h"
#include "Injection/Scope.h"

namespace App::Sounds {

// Sets the mixer as the parents' switches for music and sounds stand, at the start and after each change.
class AudioVolumeSetter : public Tracked, public IStartable, public IDisposable {
 public:
  explicit AudioVolumeSetter(const AudioSettings& audioSettings) : _audioSettings(audioSettings) {}

  void Start() override;
  void Dispose() override;

  // As stored: 0 is off.
  static float MusicVolume();
  static float SFXVolume();

  void UpdateMusicVolume(bool isMute) { _mixerGroupVolume_music->SetMute(isMute); }
  void UpdateSFXVolume(bool isMute);
  void MusicToggleHandler(bool isActive) { UpdateMusicVolume(!isActive); }
  void SFXToggleHandler(bool isActive) { UpdateSFXVolume(!isActive); }

 private:
  const Sounds::AudioSettings& _audioSettings;
  std::optional<AudioMixerGroupVolume> _mixerGroupVolume_music, _mixerGroupVolume_sfx;
};

inline void BindAudioServices(Scope::Builder& builder, AudioSettings& audioSettings) {
  builder.RegisterInstance(audioSettings);
  builder.Register<AudioVolumeSetter>();
}

}  // namespace App::Sounds
