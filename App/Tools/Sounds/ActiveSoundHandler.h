#pragma once
#include "App/Tools/Sounds/ToolRegistryConfig.h"

namespace App::Tools {

// One sound of a tool, from its start until it is stopped or destroyed. It leaves the mixer as it found it.
class ActiveSoundHandler {
 public:
  ActiveSoundHandler(DrawingSoundInfo& soundInfo, const ToolConfig& toolConfig);
  ~ActiveSoundHandler() { Stop(); }
  ActiveSoundHandler(const ActiveSoundHandler&) = delete;

  void Play();
  void UpdateParameters(float currentSpeed);
  void UpdateVolumeByAngle(float angleChange);
  void Stop();

 private:
  void SetMixer(float volume, float frequency) const;

  DrawingSoundInfo& _soundInfo;
  const ToolConfig& _toolConfig;
  Voice _angleVoice;
  float _angleVolume = 0;
  bool _isPlaying = false;
  float _defaultVolume = 0, _defaultFrequency = 1;
};

}  // namespace App::Tools
