#include "Audio/SoundEvent.h"

#include "Core/Log.h"
#include "Core/Random.h"
#include "Core/Run.h"

namespace Engine {

MixerGroup* SoundEvent::OutputGroup() const {
  return output_ ? output_ : Audio::Current().GetMixer().FindGroup(group);
}

// Never the same variant twice in a row.
const std::string& SoundEvent::Choose() {
  const int count = int(clips.size());
  if (count > 1) lastChoice_ = (lastChoice_ + std::size_t(OfRun<Random>().Range(1, count))) % clips.size();
  return clips[lastChoice_];
}

Voice SoundEvent::PlayAsUISound() {
  std::erase_if(voices_, [](const Voice& voice) { return !voice.IsPlaying(); });
  if (clips.empty()) return {};
  const std::string& clip = Choose();
  try {
    Audio& audio = Audio::Current();
    voices_.push_back(audio.Play(audio.Clip(clip),
                                 {.volume = volume, .loop = loop, .fadeIn = fadeIn, .group = OutputGroup()}));
    return voices_.back();
  } catch (...) {
    Log::Exception(std::current_exception(), "the sound " + clip);
    return {};
  }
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
