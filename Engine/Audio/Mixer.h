#pragma once
#include <deque>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "Audio/MixerGroup.h"
#include "Audio/Voice.h"

namespace Engine {

// Adds up all voices. Mix may run on another thread than the rest.
class Mixer {
 public:
  // Parents first.
  MixerGroup& AddGroup(std::string name, MixerGroup* parent = nullptr);
  std::vector<MixerGroup*> Groups();
  MixerGroup* FindGroup(const std::string& name);

  // Parameters that the app may turn, by name.
  void Expose(const std::string& name, float& parameter) { parameters_[name] = &parameter; }
  bool GetFloat(const std::string& name, float& value) const;  // false for an unknown name
  bool SetFloat(const std::string& name, float value);

  Voice Play(std::shared_ptr<const SoundClip> clip, const VoiceOptions& options = {});
  int PlayingVoices() const;

  // The next frames, both sides in turn, within -1 to 1.
  void Mix(float* output, int frames);

 private:
  static constexpr int LongestBlock = 512;
  void MixBlock(float* output, int frames);

  std::shared_ptr<std::mutex> lock_ = std::make_shared<std::mutex>();
  std::deque<MixerGroup> groups_;
  std::map<std::string, float*> parameters_;
  std::vector<std::shared_ptr<Detail::VoiceState>> voices_;
};

}  // namespace Engine
