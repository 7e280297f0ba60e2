#include "App/Sounds/AudioMixerGroupVolume.h"

#include "Audio/Audio.h"
#include "Core/Failure.h"
#include "Core/Log.h"

namespace App::Sounds {

MixerGroup& AudioMixerGroupData::AudioMixerGroup() const {
  if (MixerGroup* group = Audio::Current().GetMixer().FindGroup(groupName)) return *group;
  throw Failure("the mixer has no group \"" + groupName + "\"");
}

ExposedParameter::ExposedParameter(std::string parameterName, Mixer& audioMixer)
    : _parameterName(std::move(parameterName)), _audioMixer(audioMixer), _initialValue(GetCurrentValue()) {}

float ExposedParameter::GetCurrentValue() const {
  float value = 0;
  if (!_audioMixer.GetFloat(_parameterName, value))
    Log::Error("Have not exist exposed parameter " + _parameterName);
  return value;
}

AudioMixerGroupVolume::AudioMixerGroupVolume(const AudioMixerGroupData& data)
    : _volume(data.volumeExposedParameter, data.AudioMixerGroup().Owner()) {
  for (const std::string& name : data.duckThresholdExposedParameters)
    _duckThresholds.emplace_back(name, data.AudioMixerGroup().Owner());
}

void AudioMixerGroupVolume::SetMute(bool isMute) {
  isMute ? _volume.SetValue(MuteLevel) : _volume.ResetValue();
}

void AudioMixerGroupVolume::SetActiveDuckThreshold(bool isActive) {
  for (ExposedParameter& threshold : _duckThresholds)
    isActive ? threshold.ResetValue() : threshold.SetValue(0);
}

}  // namespace App::Sounds
