#include "Audio/Audio.h"

#include <SDL.h>
#include <fcntl.h>
#include <unistd.h>

#include <algorithm>

#include "Assets/Resources.h"
#include "Async/FrameLoop.h"
#include "Core/Finally.h"
#include "Core/Log.h"
#include "Core/Time.h"
#include "Scene/AppEvents.h"

namespace Engine {
namespace {

// The system's sound libraries tell the terminal of every device that they tried.
SDL_AudioDeviceID OpenQuietly(const SDL_AudioSpec& wanted) {
  const int terminal = dup(STDERR_FILENO), nowhere = open("/dev/null", O_WRONLY | O_CLOEXEC);
  dup2(nowhere, STDERR_FILENO);
  const Finally speakAgain([=] { dup2(terminal, STDERR_FILENO), close(terminal), close(nowhere); });
  return SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 ? SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0) : 0;
}

}  // namespace

Audio& Audio::Current() { return OfRun<Audio>(); }

Audio::Audio() {
  FrameLoop::Current().At(Phase::EndOfFrame).Add(*this, &Audio::MixUnheard);
  AppEvents::Current().paused.Add(*this, [this] { PauseWithApp(true); });
  AppEvents::Current().resumed.Add(*this, [this] { PauseWithApp(false); });
}

Audio::~Audio() {
  if (device_) SDL_CloseAudioDevice(device_);
}

void Audio::Open() {
  SDL_AudioSpec wanted{};
  wanted.freq = SoundClip::Rate;
  wanted.format = AUDIO_F32SYS;
  wanted.channels = 2;
  wanted.samples = 512;
  wanted.userdata = &mixer_;
  wanted.callback = [](void* mixer, Uint8* output, int bytes) {
    static_cast<Mixer*>(mixer)->Mix(reinterpret_cast<float*>(output), bytes / int(2 * sizeof(float)));
  };
  device_ = OpenQuietly(wanted);
  if (!device_) return Log::Warning(std::string("no sound is heard: ") + SDL_GetError());
  SDL_PauseAudioDevice(device_, 0);
}

void Audio::PauseWithApp(bool paused) {
  if (device_) SDL_PauseAudioDevice(device_, paused);
}

void Audio::MixUnheard() {
  if (device_) return;
  const int frames = int(Time::Current().unscaledDelta * SoundClip::Rate);
  if (mixer_.PlayingVoices() == 0 || frames <= 0) return;
  unheard_.resize(std::size_t(frames) * 2);
  mixer_.Mix(unheard_.data(), frames);
}

Voice Audio::Play(std::shared_ptr<const SoundClip> clip, const VoiceOptions& options) {
  if (clip) history_.push_back({clip->name, options.group ? options.group->Name() : "", Time::Now()});
  return mixer_.Play(std::move(clip), options);
}

std::shared_ptr<const SoundClip> Audio::Clip(const std::string& name) {
  auto& clip = clips_[name];
  if (!clip) clip = Resources::Load<SoundClip>(name);
  if (!clip) throw Failure("there is no sound " + name);
  return clip;
}

}  // namespace Engine
