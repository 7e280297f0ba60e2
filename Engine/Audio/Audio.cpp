#include "Audio/Audio.h"

#include <utility>

#include "Assets/Resources.h"
#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Async/Waits.h"
#include "Core/Log.h"
#include "Core/Time.h"
#include "Scene/AppEvents.h"

namespace Engine {

Audio& Audio::Current() { return OfRun<Audio>(); }

Audio::Audio() {
  FrameLoop::Current().At(Phase::EndOfFrame).Add(*this, &Audio::EndFrame);
  AppEvents::Current().paused.Add(*this, [this] { PauseWithApp(true); });
  AppEvents::Current().resumed.Add(*this, [this] { PauseWithApp(false); });
}

Task<> Audio::StayHeard() {
  constexpr double secondsBetweenLooks = 2;
  for (;; co_await UnscaledDelay(secondsBetweenLooks))
    if (!isPaused_ && (!device_ || device_->IsLost())) co_await OpenDevice();
}

Task<> Audio::OpenDevice() {
  if (device_) device_->Pause(true);  // a lost one still asks for sound
  try {
    device_ = co_await RunInBackground([lost = std::move(device_), &mixer = mixer_]() mutable {
      lost.reset();
      return std::make_unique<SoundDevice>(mixer);
    });
    device_->Pause(isPaused_);
    isToldMute_ = false;
  } catch (const Failure& failure) {
    if (!std::exchange(isToldMute_, true)) Log::Warning(failure.what());
  }
}

void Audio::PauseWithApp(bool isPaused) {
  isPaused_ = isPaused;
  if (device_) device_->Pause(isPaused);
}

void Audio::EndFrame() {
  mixer_.FreeEnded();
  if (!device_) MixUnheard();
}

void Audio::MixUnheard() {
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
