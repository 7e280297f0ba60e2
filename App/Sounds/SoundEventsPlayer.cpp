#include "App/Sounds/SoundEventsPlayer.h"

#include <algorithm>

#include "App/Sounds/AudioMixerProvider.h"
#include "Core/Log.h"

namespace App::Sounds {

// A sound whose group the mixer doesn't have plays where it would by itself.
void SoundEventsPlayer::PlaySound(SoundEvent& soundEvent) const {
  if (soundEvent.clips.empty()) return Log::Warning("SoundEvent is null");
  if (const AudioMixerProvider* provider = AudioMixerProvider::Instance()) {
    const auto& groups = provider->MixerGroups;
    const auto live = std::ranges::find(groups, soundEvent.group, &MixerGroup::Name);
    if (live != groups.end()) soundEvent.SetOutputGroup(**live);
  }
  soundEvent.PlayAsUISound();
}

}  // namespace App::Sounds
