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
  mixer.GetFloat(toolConfig.volumeParameterName, _defaultVolume);
  mixer.GetFloat(toolConfig.frequencyParameterName, _defaultFrequency);
}

void ActiveSoundHandler::Play() {
  if (_soundInfo.loopSound.clips.empty()) return;
  UpdateParameters(0);
  _soundInfo.loopSound.Play();
  _isPlaying = true;
  if (!_soundInfo.isDynamic) return;
  _angleVoice = _soundInfo.angleSound.Play();
  _angleVoice.SetVolume(0);
}

void ActiveSoundHandler::UpdateParameters(float currentSpeed) {
  if (!_soundInfo.isDynamic) return;
  SetMixer(DecibelsOf(_toolConfig.volumeBySpeed.At(currentSpeed)),
           _toolConfig.frequencyGainBySpeed.At(currentSpeed));
}

void ActiveSoundHandler::UpdateVolumeByAngle(float angleChange) {
  if (!_angleVoice) return;
  const float target = _toolConfig.soundByAngle.At(angleChange);
  _angleVolume += (target - _angleVolume) * Clamp01(Time::Delta() * _soundInfo.volumeChangeSpeed);
  _angleVoice.SetVolume(_angleVolume * _soundInfo.angleSound.volume);
}

void ActiveSoundHandler::Stop() {
  if (!_isPlaying) return;
  _isPlaying = false;
  if (_soundInfo.isDynamic) SetMixer(_defaultVolume, _defaultFrequency);
  _soundInfo.loopSound.Stop();
  _angleVoice.Stop(HideAdditionalSEDuration);
}

void ActiveSoundHandler::SetMixer(float volume, float frequency) const {
  Mixer& mixer = Audio::Current().GetMixer();
  mixer.SetFloat(_toolConfig.volumeParameterName, volume);
  mixer.SetFloat(_toolConfig.frequencyParameterName, frequency);
}

}  // namespace App::Tools
