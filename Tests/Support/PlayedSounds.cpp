#include "Support/PlayedSounds.h"

#include "Audio/Audio.h"
#include "Core/Time.h"

namespace Play {
namespace {

using namespace Engine;

bool IsMuted(const MixerGroup* group) {
  for (; group; group = group->Parent())
    if (GainOf(group->volume) == 0) return true;
  return false;
}

struct Listener : Tracked {
  std::vector<PlayedSound> sounds;

  Listener() { Audio::Current().playing.Add(*this, &Listener::Hear); }
  void Hear(const SoundClip& clip, const MixerGroup* group) {
    sounds.push_back({clip.name, group ? group->Name() : "", Time::Now(), IsMuted(group)});
  }
};

}  // namespace

const std::vector<PlayedSound>& PlayedSounds() { return OfRun<Listener>().sounds; }

}  // namespace Play
