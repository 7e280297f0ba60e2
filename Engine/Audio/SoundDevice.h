#pragma once

namespace Engine {

class Mixer;

// The system's output for sound. A thread of its own asks the mixer for each next piece; paused at first.
// All but pausing may take time, so it is for other threads than the main one.
class SoundDevice {
 public:
  explicit SoundDevice(Mixer& mixer);  // a failure says why there is none
  ~SoundDevice();
  SoundDevice(const SoundDevice&) = delete;

  void Pause(bool isPaused);
  bool IsLost() const;  // unplugged, or its service has ended

 private:
  struct Library {
    Library();
    ~Library();
  };

  Library library_;
  unsigned device_;
  bool isListed_;  // whether any was listed at the opening; one from a user's own settings may not be
};

}  // namespace Engine
