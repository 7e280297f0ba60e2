#pragma once
#include <memory>

#include "Audio/Voice.h"

// Plays clips of three kinds, each with a volume for all of its kind, also for those that play already.
namespace Toolkit::SoundManager {

enum class Kind { Music, Sound, UISound };
using Clip = std::shared_ptr<const Engine::SoundClip>;

// What comes back is a number to find it by.
int Play(Kind kind, const Clip& clip, float volume = 1, bool loop = false);
inline int PlayMusic(const Clip& clip, float volume = 1, bool loop = false) {
  return Play(Kind::Music, clip, volume, loop);
}
inline int PlaySound(const Clip& clip, float volume = 1, bool loop = false) {
  return Play(Kind::Sound, clip, volume, loop);
}
inline int PlayUISound(const Clip& clip, float volume = 1, bool loop = false) {
  return Play(Kind::UISound, clip, volume, loop);
}

// One that has ended is silent and ignores what it is told.
Engine::Voice Find(int id);

float GlobalVolume(Kind kind);
void SetGlobalVolume(Kind kind, float volume);

}  // namespace Toolkit::SoundManager
