#include "Audio/SoundEvent.h"

#include "Core/Log.h"
#include "Core/Random.h"
#include "Core/Run.h"

namespace Engine {
namespace {

SharedClip PackedClip(const std::string& name) {
  try {
    return Audio::Current().Clip(name);
  } catch (...) {
    Log::Exception(std::current_exception(), "the sound " + name);
    return nullptr;
  }
}

}  // namespace

// Never the same variant twice in a row.
const std::string& SoundEvent::Choose() {
  const int count = int(clips.size());
  if (count > 1) lastChoice_ = (lastChoice_ + std::size_t(OfRun<Random>().Range(1, count))) % clips.size();
  return clips[lastChoice_];
}

Voice SoundEvent::Play() {
  std::erase_if(voices_, [](const Voice& voice) { return !voice.IsPlaying(); });
  const SharedClip clip = clips.empty() ? loaded_ : PackedClip(Choose());
  if (!clip) return {};
  Audio& audio = Audio::Current();
  MixerGroup* output = audio.GetMixer().FindGroup(group);
  voices_.push_back(audio.Play(clip, {.volume = volume, .loop = loop, .fadeIn = fadeIn, .group = output}));
  return voices_.back();
}

void SoundEvent::Stop(bool allowFadeOut) {
  for (Voice& voice : voices_) voice.Stop(allowFadeOut ? fadeOut : 0);
}

bool SoundEvent::IsPlaying() const {
  for (const Voice& voice : voices_)
    if (voice.IsPlaying()) return true;
  return false;
}

}  // namespace Engine
