#pragma once
#include "Audio/SoundEvent.h"

namespace App::DotToDot {

using namespace Engine;

struct DotToDotAudioConfiguration {
  SoundEvent finalParticleSound{"Sounds/StageComplete"};
  SoundEvent starParticleRunSound{"Sounds/StarRun"};
  SoundEvent dotFinalBangSound{"Sounds/DotFinalBang"};
  SoundEvent dotSetSound{"Sounds/DotSet"};
  SoundEvent dotsAppearSound{"Sounds/DotsAppear"};
  SoundEvent dotsAppearLastSound{"Sounds/DotsAppearLast"};
  SoundEvent dotReleaseSound{"Sounds/DotRelease"};
  SoundEvent dotGrabSound{"Sounds/DotGrab"};
};

}  // namespace App::DotToDot
