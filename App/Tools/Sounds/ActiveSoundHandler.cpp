#include "App/Tools/Sounds/ActiveSoundHandler.h"

#include "Audio/Audio.h"

namespace App::Tools {

ActiveSoundHandler::ActiveSoundHandler(DrawingSoundInfo& soundInfo, const ToolConfig& toolConfig)
    : soundInfo_(soundInfo), toolConfig_(toolConfig) {
  const Mixer& mixer = Audio::Current().GetMixer();
  mixer.GetFloat(toolConfig.VolumeParameterName, defaultVolume_);
  mixer.GetFloat(toolConfig.FrequencyParameterName, defaultFrequency_);
}

void ActiveSoundHandler::Play() {
  if (soundInfo_.LoopSound.clips.empty()) return;
  UpdateParameters(0);
  soundInfo_.LoopSound.PlayAsUISound();
  isPlaying_ = true;
}

void ActiveSoundHandler::UpdateParameters(float currentSpeed) {
  if (!soundInfo_.IsDynamic) return;
  SetMixer(DecibelsOf(toolConfig_.VolumeBySpeed.At(currentSpeed)),
           toolConfig_.FrequencyGainBySpeed.At(currentSpeed));
}

void ActiveSoundHandler::Stop() {
  if (!isPlaying_) return;
  isPlaying_ = false;
  if (soundInfo_.IsDynamic) SetMixer(defaultVolume_, defaultFrequency_);
  soundInfo_.LoopSound.Stop();
}

void ActiveSoundHandler::SetMixer(float volume, float frequency) const {
  Mixer& mixer = Audio::Current().GetMixer();
  mixer.SetFloat(toolConfig_.VolumeParameterName, volume);
  mixer.SetFloat(toolConfig_.FrequencyParameterName, frequency);
}

}  // namespace App::Tools
