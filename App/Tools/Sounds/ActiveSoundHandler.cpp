#include "App/Tools/Sounds/ActiveSoundHandler.h"

#include "Audio/Audio.h"

namespace App::Tools {

ActiveSoundHandler::ActiveSoundHandler(DrawingSoundInfo& soundInfo, const ToolConfig& toolConfig)
    : _soundInfo(soundInfo), _toolConfig(toolConfig) {
  const Mixer& mixer = Audio::Current().GetMixer();
  mixer.GetFloat(toolConfig.VolumeParameterName, _defaultVolume);
  mixer.GetFloat(toolConfig.FrequencyParameterName, _defaultFrequency);
}

void ActiveSoundHandler::Play() {
  if (_soundInfo.LoopSound.clips.empty()) return;
  UpdateParameters(0);
  _soundInfo.LoopSound.PlayAsUISound();
  _isPlaying = true;
}

void ActiveSoundHandler::UpdateParameters(float currentSpeed) {
  if (!_soundInfo.IsDynamic) return;
  SetMixer(DecibelsOf(_toolConfig.VolumeBySpeed.At(currentSpeed)),
           _toolConfig.FrequencyGainBySpeed.At(currentSpeed));
}

void ActiveSoundHandler::Stop() {
  if (!_isPlaying) return;
  _isPlaying = false;
  if (_soundInfo.IsDynamic) SetMixer(_defaultVolume, _defaultFrequency);
  _soundInfo.LoopSound.Stop();
}

void ActiveSoundHandler::SetMixer(float volume, float frequency) const {
  Mixer& mixer = Audio::Current().GetMixer();
  mixer.SetFloat(_toolConfig.VolumeParameterName, volume);
  mixer.SetFloat(_toolConfig.FrequencyParameterName, frequency);
}

}  // namespace App::Tools
