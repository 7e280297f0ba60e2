#pragma once
#include <map>
#include <string>

#include "Toolkit/Sound/AudioInterfaces.h"
#include "Toolkit/SoundManager/SoundManager.h"

namespace App::PageDrawing {

// What characters on their stage say and do. A sound that a picture doesn't have is left out.
class AnimationSoundManager {
 public:
  static constexpr const char *ActionKey = "action", *IdleKey = "idle", *PumpKey = "pump";
  static constexpr const char *VoiceoverKey = "voiceover", *FullVoiceoverKey = "fullVoiceover";

  void Set(const std::string& key, Toolkit::AudioClip clip) { _sounds[key] = {std::move(clip)}; }

  // Its length in seconds. The last one of the same kind ends.
  float Play(const std::string& key, bool loop = false) {
    Sound& sound = _sounds[key];
    Stop(key);
    if (!sound.clip) return 0;
    sound.id = Toolkit::SoundManager::PlaySound(sound.clip, 1, loop);
    return float(sound.clip->Seconds());
  }
  float PlayActionSound() {
    Stop(IdleKey);
    return Play(ActionKey);
  }
  void PlayIdleSound() { Play(IdleKey, true); }
  void TryStopAllSounds() {
    for (const auto& [key, sound] : _sounds) Stop(key);
  }

 private:
  struct Sound {
    Toolkit::AudioClip clip;
    int id = -1;
  };
  void Stop(const std::string& key) {
    if (int& id = _sounds[key].id; id >= 0) Toolkit::SoundManager::Find(std::exchange(id, -1)).Stop();
  }

  std::map<std::string, Sound> _sounds;
};

}  // namespace App::PageDrawing
