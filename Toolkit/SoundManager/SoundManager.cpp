#include "Toolkit/SoundManager/SoundManager.h"

#include <array>
#include <map>

#include "Audio/Audio.h"
#include "Core/Run.h"

namespace Toolkit::SoundManager {
namespace {

using namespace Engine;

struct Playing {
  Kind kind;
  float volume;
  Voice voice;
};
struct State {
  std::array<float, 3> volumes{1, 1, 1};
  std::map<int, Playing> playing;
  int lastId = 0;
};

float& VolumeOf(Kind kind) { return OfRun<State>().volumes[std::size_t(kind)]; }

}  // namespace

int Play(Kind kind, const Clip& clip, float volume, bool loop) {
  State& state = OfRun<State>();
  std::erase_if(state.playing, [](const auto& entry) { return !entry.second.voice.IsPlaying(); });
  Audio& audio = Audio::Current();
  MixerGroup* group = audio.GetMixer().FindGroup(kind == Kind::Music ? "Music" : "SFX");
  const Voice voice = audio.Play(clip, {.volume = volume * VolumeOf(kind), .loop = loop, .group = group});
  state.playing[++state.lastId] = {kind, volume, voice};
  return state.lastId;
}

Voice Find(int id) {
  const auto& playing = OfRun<State>().playing;
  const auto found = playing.find(id);
  return found == playing.end() ? Voice() : found->second.voice;
}

float GlobalVolume(Kind kind) { return VolumeOf(kind); }

void SetGlobalVolume(Kind kind, float volume) {
  VolumeOf(kind) = volume;
  for (auto& [id, one] : OfRun<State>().playing)
    if (one.kind == kind) one.voice.SetVolume(one.volume * volume);
}

}  // namespace Toolkit::SoundManager
