#include "Audio/Voice.h"

#include <algorithm>
#include <cmath>

#include "Audio/VoiceState.h"

namespace Engine {
namespace Detail {

void VoiceState::MixInto(float* output, int frames) {
  if (isPaused || hasEnded) return;
  const float from = gain < 0 ? options.volume : gain;
  for (int i = 0; i < frames && !hasEnded; ++i) {
    Add(output + i * 2, from + (options.volume - from) * float(i + 1) / float(frames));
    hasEnded = !Advance();
  }
  gain = options.volume;
}

void VoiceState::Add(float* output, float volume) {
  const std::size_t frame = std::size_t(position), count = clip->Frames();
  const std::size_t next = frame + 1 < count ? frame + 1 : options.loop ? 0 : frame;
  const float between = float(position - double(frame)), scale = volume * fade / 32768;
  const auto channels = std::size_t(clip->channels);
  for (std::size_t side = 0; side < 2; ++side) {
    const std::size_t channel = std::min(side, channels - 1);
    const float a = clip->samples[frame * channels + channel], b = clip->samples[next * channels + channel];
    const float share = side == 0 ? std::min(1.0f, 1 - options.pan) : std::min(1.0f, 1 + options.pan);
    output[side] += (a + (b - a) * between) * scale * share;
  }
}

bool VoiceState::Advance() {
  fade = std::clamp(fade + fadeStep, 0.0f, 1.0f);
  if (fade <= 0 && fadeStep < 0) return false;
  position += options.pitch;
  const auto length = double(clip->Frames());
  if (position < length) return true;
  position = std::fmod(position, length);
  return options.loop;
}

}  // namespace Detail

namespace {

template <class Result, class Use>
Result With(const std::shared_ptr<Detail::VoiceState>& state, Result otherwise, const Use& use) {
  if (!state) return otherwise;
  const std::lock_guard lock(*state->lock);
  return state->hasEnded ? otherwise : use(*state);
}
template <class Change>
void Alter(const std::shared_ptr<Detail::VoiceState>& state, const Change& change) {
  With(state, 0, [&](Detail::VoiceState& voice) { return change(voice), 0; });
}

}  // namespace

using State = Detail::VoiceState;

bool Voice::IsPlaying() const {
  return With(state_, false, [](State&) { return true; });
}
bool Voice::IsFadingOut() const {
  return With(state_, false, [](State& voice) { return voice.fadeStep < 0; });
}
const SoundClip* Voice::Clip() const { return state_ ? state_->clip.get() : nullptr; }
double Voice::Position() const {
  return With(state_, 0.0, [](State& voice) { return voice.position / SoundClip::Rate; });
}
float Voice::Volume() const {
  return With(state_, 0.0f, [](State& voice) { return voice.options.volume; });
}
void Voice::SetVolume(float volume) {
  Alter(state_, [=](State& voice) { voice.options.volume = volume; });
}
void Voice::SetPitch(float pitch) {
  Alter(state_, [=](State& voice) { voice.options.pitch = std::max(0.0f, pitch); });
}
void Voice::SetPan(float pan) {
  Alter(state_, [=](State& voice) { voice.options.pan = std::clamp(pan, -1.0f, 1.0f); });
}
void Voice::SetLoop(bool loop) {
  Alter(state_, [=](State& voice) { voice.options.loop = loop; });
}
void Voice::Pause() {
  Alter(state_, [](State& voice) { voice.isPaused = true; });
}
void Voice::Resume() {
  Alter(state_, [](State& voice) { voice.isPaused = false; });
}
void Voice::Stop(float fadeOut) {
  Alter(state_, [=](State& voice) {
    if (fadeOut > 0 && !voice.isPaused)
      voice.fadeStep = -1 / (fadeOut * SoundClip::Rate);
    else
      voice.hasEnded = true;
  });
}

}  // namespace Engine
