#include "Audio/Voice.h"

#include <algorithm>
#include <cmath>

#include "Audio/VoiceState.h"

namespace Engine {
namespace Detail {

void VoiceState::MixInto(float* output, int frames) {
  if (isPaused || hasEnded) return;
  const float to = options.volume, from = gain < 0 ? to : gain;
  for (int i = 0; i < frames && !hasEnded; ++i) {
    Add(output + i * 2, from + (to - from) * float(i + 1) / float(frames));
    if (!Advance()) hasEnded = true;
  }
  gain = to;
  heard = position;
}

void VoiceState::Add(float* output, float volume) const {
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

bool Voice::IsPlaying() const { return state_ && !state_->hasEnded; }
bool Voice::IsFadingOut() const { return IsPlaying() && state_->fadeStep < 0; }
const SoundClip* Voice::Clip() const { return state_ ? state_->clip.get() : nullptr; }
double Voice::Position() const { return IsPlaying() ? state_->heard / SoundClip::Rate : 0; }
float Voice::Volume() const { return IsPlaying() ? float(state_->options.volume) : 0; }

void Voice::SetVolume(float volume) {
  if (state_) state_->options.volume = volume;
}
void Voice::SetPan(float pan) {
  if (state_) state_->options.pan = std::clamp(pan, -1.0f, 1.0f);
}
void Voice::Pause() {
  if (state_) state_->isPaused = true;
}
void Voice::Resume() {
  if (state_) state_->isPaused = false;
}
void Voice::Stop(float fadeOut) {
  if (!state_) return;
  if (fadeOut > 0 && !state_->isPaused)
    state_->fadeStep = -1 / (fadeOut * SoundClip::Rate);
  else
    state_->hasEnded = true;
}

}  // namespace Engine
