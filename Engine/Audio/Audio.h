#pragma once
#include <string>
#include <vector>

#include "Audio/Mixer.h"
#include "Core/Event.h"

namespace Engine {

// The run's sound. Until Open, and where there is no sound card, voices go on in game time, unheard.
class Audio : public Tracked {
 public:
  Audio();
  ~Audio() override;
  static Audio& Current();

  void Open();

  Mixer& GetMixer() { return mixer_; }
  Voice Play(std::shared_ptr<const SoundClip> clip, const VoiceOptions& options = {});

  // Of the app's packed content, such as "Sounds/BackTap"; decoded once.
  std::shared_ptr<const SoundClip> Clip(const std::string& name);

  // What was played since the start, for tests.
  struct Played {
    std::string clip, group;
    double time = 0;
  };
  const std::vector<Played>& History() const { return history_; }

 private:
  void MixUnheard();
  void PauseWithApp(bool paused);

  Mixer mixer_;
  std::map<std::string, std::shared_ptr<const SoundClip>> clips_;
  std::vector<Played> history_;
  std::vector<float> unheard_;
  unsigned device_ = 0;
};

}  // namespace Engine
