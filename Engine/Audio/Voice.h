#pragma once
#include <memory>

#include "Audio/Knob.h"
#include "Audio/SoundClip.h"

namespace Engine {

class MixerGroup;

struct VoiceOptions {
  Knob<float> volume = 1;
  Knob<float> pitch = 1;
  Knob<float> pan = 0;  // -1 left, 1 right
  Knob<bool> loop = false;
  float fadeIn = 0;             // seconds
  MixerGroup* group = nullptr;  // none: straight to the output
};

namespace Detail {
struct VoiceState;
}

// One playing of a clip. A copy is the same one; after its end all calls do nothing.
class Voice {
 public:
  Voice() = default;
  explicit Voice(std::shared_ptr<Detail::VoiceState> state) : state_(std::move(state)) {}

  explicit operator bool() const { return IsPlaying(); }
  bool IsPlaying() const;  // paused ones too
  bool IsFadingOut() const;
  const SoundClip* Clip() const;
  double Position() const;  // seconds

  float Volume() const;
  void SetVolume(float volume);
  void SetPan(float pan);
  void Pause();
  void Resume();
  void Stop(float fadeOut = 0);  // seconds

 private:
  std::shared_ptr<Detail::VoiceState> state_;
};

}  // namespace Engine
