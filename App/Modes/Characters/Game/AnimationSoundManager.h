#pragma once
#include <map>
#include <string>

#include "Audio/SoundEvent.h"

namespace App::Characters {

// The sounds of the characters on their stage. One that the picture doesn't have stays silent.
class AnimationSoundManager {
 public:
  static constexpr const char *ActionKey = "action", *IdleKey = "idle", *PumpKey = "pump";
  static constexpr const char *VoiceoverKey = "voiceover", *FullVoiceoverKey = "fullVoiceover";

  void Set(const std::string& key, Engine::SharedClip clip) {
    _sounds[key] = Engine::SoundEvent(std::move(clip));
  }

  // Ends the sound that this key played last. Returns the new one's length in seconds.
  float Play(const std::string& key, bool loop = false) {
    Engine::SoundEvent& sound = _sounds[key];
    sound.Stop();
    sound.loop = loop;
    const Engine::Voice voice = sound.Play();
    return voice.Clip() ? float(voice.Clip()->Seconds()) : 0;
  }
  float PlayActionSound() {
    _sounds[IdleKey].Stop();
    return Play(ActionKey);
  }
  void PlayIdleSound() { Play(IdleKey, true); }
  void TryStopAllSounds() {
    for (auto& [key, sound] : _sounds) sound.Stop();
  }

 private:
  std::map<std::string, Engine::SoundEvent> _sounds;
};

}  // namespace App::Characters
