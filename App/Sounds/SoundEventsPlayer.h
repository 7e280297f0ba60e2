#pragma once
#include "Audio/SoundEvent.h"

namespace App::Sounds {

using namespace Engine;

// Plays the sounds of a screen through the app's mixer, so that the parents' switches act on them.
struct SoundEventsPlayer {
  void PlaySound(SoundEvent& soundEvent) const;
};

}  // namespace App::Sounds
