#pragma once
#include "Audio/Audio.h"
#include "Toolkit/SoundManager/SoundManager.h"

namespace Toolkit {

// The sounds of all that is for parents.
struct CommonAudioClips {
  std::string clickClip = "Sounds/Click";
  std::string parentalGateNumberClickClip = "Sounds/GateNumber";
  std::string parentalGateRightClip = "Sounds/GateRight", parentalGateWrongClip = "Sounds/GateWrong";
  std::string getClip = "Sounds/GateClear";

  static void Play(const std::string& clip) { SoundManager::PlaySound(Engine::Audio::Current().Clip(clip)); }
};

}  // namespace Toolkit
