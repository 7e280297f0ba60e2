#pragma once
#include "Audio/SoundEvent.h"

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
};

}  // namespace App::DotToDot
