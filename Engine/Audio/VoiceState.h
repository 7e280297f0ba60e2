#pragma once
#include <mutex>

#include "Audio/Voice.h"

namespace Engine::Detail {

// Shared by the main thread and the one that mixes, under the mixer's lock.
struct VoiceState {
  std::shared_ptr<std::mutex> lock;
  std::shared_ptr<const SoundClip> clip;
  VoiceOptions options;
  double position = 0;  // frames
  float fade = 1;       // 0 to 1
  float fadeStep = 0;   // a frame
  float gain = -1;      // as the last block ended; negative: none yet
  bool isPaused = false;
  bool hasEnded = false;

  void MixInto(float* output, int frames);

 private:
  void Add(float* output, float volume);
  bool Advance();
};

}  // namespace Engine::Detail
