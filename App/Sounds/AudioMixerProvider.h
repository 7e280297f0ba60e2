#pragma once
#include <vector>

#include "Audio/Audio.h"
#include "Toolkit/Singletons/SceneSingleton.h"

namespace App::Sounds {

// The app's mixer with all its groups, for whoever plays a sound.
class AudioMixerProvider : public Toolkit::SceneSingleton<AudioMixerProvider> {
 public:
  Engine::Mixer* Mixer = &Engine::Audio::Current().GetMixer();
  std::vector<Engine::MixerGroup*> MixerGroups;

  void OnAwakened() override { MixerGroups = Mixer->Groups(); }
};

}  // namespace App::Sounds
