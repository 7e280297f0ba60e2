#pragma once
#include "App/Sounds/SoundEventsPlayer.h"

namespace App::DotToDot {

using namespace Engine;

struct DotToDotAudioConfiguration {
  SoundEvent FinalParticleSound{"Sounds/StageComplete"};
  SoundEvent StarParicleRunSound{"Sounds/StarRun"};
  SoundEvent DotFinalBangSound{"Sounds/DotFinalBang"};
  SoundEvent DotSetSound{"Sounds/DotSet"};
  SoundEvent DotsApperSound{"Sounds/DotsAppear"};
  SoundEvent DotsApperLastSound{"Sounds/DotsAppearLast"};
  SoundEvent DotReleseSound{"Sounds/DotRelease"};
  SoundEvent DotGrabSound{"Sounds/DotGrab"};

  static void Play(SoundEvent& sound) { Sounds::SoundEventsPlayer().PlaySound(sound); }
};

}  // namespace App::DotToDot
