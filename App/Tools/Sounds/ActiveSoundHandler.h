#pragma once
#include "App/Tools/Sounds/ToolRegistryConfig.h"

namespace App::Tools {

// One sound of a tool, from its start until it is stopped or goes. It leaves the mixer as it found it.
class ActiveSoundHandler {
 public:
  ActiveSoundHandler(DrawingSoundInfo& soundInfo, const ToolConfig& toolConfig);
  ~ActiveSoundHandler() { Stop(); }
  ActiveSoundHandler(const ActiveSoundHandler&) = delete;

  void Play();
  void UpdateParameters(float currentSpeed);
  void Stop();

 private:
  void SetMixer(float volume, float frequency) const;

  DrawingSoundInfo& _soundInfo;
  const ToolConfig& _toolConfig;
  bool _isPlaying = false;
  float _defaultVolume = 0, _defaultFrequency = 1;
};

}  // namespace App::Tools
