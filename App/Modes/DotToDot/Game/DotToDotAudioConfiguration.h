#pragma once
#include "Audio/SoundEvent.h"

namespace App::DotToDot {

using namespace Engine;

struct DotToDotAudioConfiguration {
  SoundEvent FinalParticleSound{"Sounds/StageComplete"};
  SoundEvent StarParticleRunSound{"Sounds/StarRun"};
  SoundEvent DotFinalBangSound{"Sounds/DotFinalBang"};
  SoundEvent DotSetSound{"Sounds/DotSet"};
  SoundEvent DotsAppearSound{"Sounds/DotsAppear"};
  SoundEvent DotsAppearLastSound{"Sounds/DotsAppearLast"};
  SoundEvent DotReleaseSound{"Sounds/DotRelease"};
  SoundEvent DotGrabSound{"Sounds/DotGrab"};
};

}  // namespace App::DotToDot
