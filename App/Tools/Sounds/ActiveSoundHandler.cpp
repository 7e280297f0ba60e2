#include "App/Tools/Sounds/ActiveSoundHandler.h"

#include "Audio/Audio.h"
#include "Core/Time.h"

namespace App::Tools {
namespace {

constexpr float HideAdditionalSEDuration = 0.1f;

}  // namespace

ActiveSoundHandler::ActiveSoundHandler(DrawingSoundInfo& soundInfo, const ToolConfig& toolConfig)
    : _soundInfo(soundInfo), _toolConfig(toolConfig) {
  const Mixer& mixer = Audio::Current().GetMixer();
  mixer.GetFloat(toolConfig.VolumeParameterName, _defaultVolume);
  mixer.GetFloat(toolConfig.FrequencyParameterName, _defaultFrequency);
}

void ActiveSoundHandler::Play() {
  if (_soundInfo.LoopSound.clips.empty()) return;
  UpdateParameters(0);
  _soundInfo.LoopSound.Play();
  _isPlaying = true;
  if (!_soundInfo.IsDynamic) return;
  _angleVoice = _soundInfo.AngleSound.Play();
  _angleVoice.SetVolume(0);
}

void ActiveSoundHandler::UpdateParameters(float currentSpeed) {
  if (!_soundInfo.IsDynamic) return;
  SetMixer(DecibelsOf(_toolConfig.VolumeBySpeed.At(currentSpeed)),
           _toolConfig.FrequencyGainBySpeed.At(currentSpeed));
}

void ActiveSoundHandler::UpdateVolumeByAngle(float angleChange) {
  if (!_angleVoice) return;
  const float target = _toolConfig.SoundByAngle.At(angleChange);
  _angleVolume += (target - _angleVolume) * Clamp01(Time::Delta() * _soundInfo.VolumeChangeSpeed);
  _angleVoice.SetVolume(_angleVolume * _soundInfo.AngleSound.volume);
}

void ActiveSoundHandler::Stop() {
  if (!_isPlaying) return;
  _isPlaying = false;
  if (_soundInfo.IsDynamic) SetMixer(_defaultVolume, _defaultFrequency);
  _soundInfo.LoopSound.Stop();
  _angleVoice.Stop(HideAdditionalSEDuration);
}

void ActiveSoundHandler::SetMixer(float volume, float frequency) const {
  Mixer& mixer = Audio::Current().GetMixer();
  mixer.SetFloat(_toolConfig.VolumeParameterName, volume);
  mixer.SetFloat(_toolConfig.FrequencyParameterName, frequency);
}

}  // namespace App::Tools
