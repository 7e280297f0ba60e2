#include "App/Startup/AppMixer.h"

#include "Audio/Audio.h"

namespace App {

using namespace Engine;

void SetUpMixer() {
  Mixer& mixer = Audio::Current().GetMixer();
  MixerGroup& master = mixer.AddGroup("Master");
  MixerGroup& music = mixer.AddGroup("Music", &master);
  MixerGroup& sounds = mixer.AddGroup("SFX", &master);
  MixerGroup& drawing = mixer.AddGroup("Drawing", &sounds);
  music.ducking = {.loud = &sounds, .threshold = -26, .depth = -5};

  mixer.Expose("MusicVolume", music.volume);
  mixer.Expose("SfxVolume", sounds.volume);
  mixer.Expose("MusicDuckThreshold", music.ducking.threshold);
  mixer.Expose("DrawingVolume", drawing.volume);
  mixer.Expose("DrawingFrequencyGain", drawing.brightness);
}

}  // namespace App
