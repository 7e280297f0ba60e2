#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cmath>
#include <csignal>
#include <cstdlib>
#include <numbers>
#include <thread>

#include "Async/FrameLoop.h"
#include "Audio/SoundEvent.h"
#include "Core/Failure.h"
#include "Core/Log.h"
#include "Core/Run.h"
#include "Scene/AppEvents.h"
#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Support/Damage.h"
#include "Support/TempFolder.h"

namespace Engine {
namespace {

std::shared_ptr<SoundClip> Constant(float value, double seconds) {
  auto clip = std::make_shared<SoundClip>("constant", 1);
  clip->samples.assign(std::size_t(seconds * SoundClip::Rate), std::int16_t(value * 32768));
  return clip;
}

float LastOf(Mixer& mixer, double seconds) {
  std::vector<float> output(std::size_t(seconds * SoundClip::Rate) * 2);
  mixer.Mix(output.data(), int(output.size() / 2));
  return output.back();
}

TEST(Mixer, AddsVoicesThroughTheirGroups) {
  Mixer mixer;
  MixerGroup& all = mixer.AddGroup("Master");
  MixerGroup& music = mixer.AddGroup("Music", &all);
  mixer.Expose("MusicVolume", music.volume);
  mixer.Play(Constant(0.25f, 1), {.group = &music});
  mixer.Play(Constant(0.25f, 1), {.group = &all});
  EXPECT_NEAR(LastOf(mixer, 0.1), 0.5, 1e-3);
  EXPECT_TRUE(mixer.SetFloat("MusicVolume", -80));
  EXPECT_NEAR(LastOf(mixer, 0.1), 0.25, 1e-3);
  EXPECT_TRUE(mixer.SetFloat("MusicVolume", -6.0206f));
  EXPECT_NEAR(LastOf(mixer, 0.1), 0.375, 1e-3);
  float value = 0;
  EXPECT_FALSE(mixer.GetFloat("Unknown", value));
}

TEST(Mixer, MusicMakesWayForSoundsAndComesBack) {
  Mixer mixer;
  MixerGroup& music = mixer.AddGroup("Music");
  MixerGroup& sounds = mixer.AddGroup("SFX");
  music.ducking = {&sounds, -30, -20};
  mixer.Play(Constant(0.5f, 10), {.group = &music});
  EXPECT_NEAR(LastOf(mixer, 0.1), 0.5, 1e-3);
  mixer.Play(Constant(0.02f, 0.5), {.group = &sounds});
  EXPECT_NEAR(LastOf(mixer, 0.4), 0.52, 1e-3) << "one too soft to count";
  LastOf(mixer, 0.2);
  mixer.Play(Constant(0.2f, 0.5), {.group = &sounds});
  EXPECT_NEAR(LastOf(mixer, 0.4), 0.25, 1e-2);
  EXPECT_NEAR(LastOf(mixer, 2), 0.5, 1e-2);
}

// For the thread sanitizer, too: neither side waits for the other.
TEST(Mixer, IsTurnedAndFilledWhileAnotherThreadMixes) {
  Mixer mixer;
  std::atomic<bool> isDone = false;
  std::thread device([&] {
    while (!isDone) LastOf(mixer, 0.01);
  });
  const auto awaitSilence = [&] {
    while (mixer.PlayingVoices() > 0) std::this_thread::yield();
  };
  for (int i = 0; i < 300; ++i) {
    MixerGroup& group = mixer.AddGroup("Group");
    Voice voice = mixer.Play(Constant(0.01f, 0.02), {.loop = i % 2 == 0, .group = &group});
    group.volume = -6;
    voice.SetVolume(0.5f);
    voice.Stop(0.001f);
  }
  awaitSilence();
  auto clip = Constant(0.01f, 0.02);
  const std::weak_ptr<const SoundClip> ended = clip;
  mixer.Play(std::move(clip));
  awaitSilence();
  isDone = true;
  device.join();
  EXPECT_FALSE(ended.expired()) << "only the main thread frees";
  mixer.FreeEnded();
  EXPECT_TRUE(ended.expired());
}

TEST(Voice, EndsLoopsPausesAndFades) {
  Mixer mixer;
  Voice once = mixer.Play(Constant(0.5f, 0.1));
  Voice looped = mixer.Play(Constant(0.1f, 0.1), {.loop = true});
  LastOf(mixer, 0.2);
  EXPECT_FALSE(once.IsPlaying());
  EXPECT_TRUE(looped.IsPlaying());
  looped.Pause();
  EXPECT_EQ(LastOf(mixer, 0.1), 0);
  looped.Resume();
  looped.Stop(0.2f);
  EXPECT_NEAR(LastOf(mixer, 0.1), 0.05, 2e-3);
  EXPECT_TRUE(looped.IsFadingOut());
  LastOf(mixer, 0.15);
  EXPECT_FALSE(looped.IsPlaying());
  Voice paused = mixer.Play(Constant(0.1f, 0.1), {.loop = true});
  paused.Pause();
  paused.Stop(0.2f);
  EXPECT_FALSE(paused.IsPlaying());
}

TEST(SoundEvent, PlaysAsItIsSetUpUntilAllOfItStops) {
  const Engine::Run run;
  SoundEvent motor(Constant(0.1f, 0.1));
  motor.loop = true;
  motor.volume = 0.5f;
  const Voice first = motor.Play(), second = motor.Play();
  FrameLoop::Current().Step(0.2);
  EXPECT_TRUE(first.IsPlaying());
  EXPECT_EQ(first.Volume(), 0.5f);
  motor.Stop();
  EXPECT_FALSE(first.IsPlaying() || second.IsPlaying());
}

TEST(Audio, GoesOnInGameTimeWhenNobodyHearsIt) {
  const Engine::Run run;
  const Voice voice = Audio::Current().Play(Constant(0.5f, 0.5));
  for (int i = 0; i < 20; ++i) FrameLoop::Current().Step(0.02);
  EXPECT_TRUE(voice.IsPlaying());
  for (int i = 0; i < 10; ++i) FrameLoop::Current().Step(0.02);
  EXPECT_FALSE(voice.IsPlaying());
}

// The device is on a thread of its own.
bool GoOnUntil(const std::function<bool()>& condition, double frame = 0.13) {
  for (int i = 0; i < 3000 && !condition(); ++i) {
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
    FrameLoop::Current().Step(frame);
  }
  return condition();
}

TEST(Audio, IsHeardAsSoonAsThereIsADevice) {
  const Engine::Run run;
  const Tracked listener;
  bool isTold = false;
  Log::Received().Add({listener, [&](const LogEntry&) { isTold = true; }});
  const Voice voice = Audio::Current().Play(Constant(0.1f, 1), {.loop = true});
  FrameLoop::Current().Step(0.13);
  setenv("SDL_AUDIODRIVER", "none", 1);
  Audio::Current().Open();
  EXPECT_TRUE(GoOnUntil([&] { return isTold; }));
  EXPECT_GT(voice.Position(), 0) << "it goes on in game time";

  setenv("SDL_AUDIODRIVER", "dummy", 1);
  EXPECT_TRUE(GoOnUntil([&] {
    const double before = voice.Position();
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    return voice.Position() != before;
  })) << "the device asks for it, whatever the frames do";

  AppEvents::Current().paused();
  const double before = voice.Position();
  std::this_thread::sleep_for(std::chrono::milliseconds(100));
  EXPECT_EQ(voice.Position(), before) << "a paused app is silent";
  AppEvents::Current().resumed();
  EXPECT_TRUE(GoOnUntil([&] { return voice.Position() != before; }));
}

// As when a headphone is pulled out. The library's device that writes files is lost when nobody reads its
// pipe.
TEST(Audio, IsHeardAgainAfterItsDeviceWasLost) {
  const TempFolder folder;
  const Path pipe = folder / "pipe", heard = folder / "heard";
  signal(SIGPIPE, SIG_IGN);
  ASSERT_EQ(mkfifo(pipe.c_str(), 0600), 0);
  const int reader = open(pipe.c_str(), O_RDONLY | O_NONBLOCK);
  setenv("SDL_AUDIODRIVER", "disk", 1);
  setenv("SDL_DISKAUDIOFILE", pipe.c_str(), 1);
  const Engine::Run run;
  const Voice voice = Audio::Current().Play(Constant(0.1f, 1), {.loop = true});
  Audio::Current().Open();
  ASSERT_TRUE(GoOnUntil([&] { return voice.Position() > 0; }, 0));
  setenv("SDL_DISKAUDIOFILE", heard.c_str(), 1);
  close(reader);
  EXPECT_TRUE(GoOnUntil([&] { return Files::Exists(heard); }));
}

TEST(SoundClip, RefusesWhatIsNoSound) {
  const std::vector<std::uint8_t> noise(100, 'O'), ogg{'O', 'g', 'g', 'S', 0, 1, 2, 3};
  EXPECT_THROW(DecodeSound(noise, "noise"), Failure);
  EXPECT_THROW(DecodeSound(ogg, "cut"), Failure);
  EXPECT_THROW(DecodeSound({}, "empty"), Failure);
}

// Bundles bring sounds from the net.
TEST(SoundClip, DamagedOnesDoNoHarm) {
  const Engine::Run run;
  const auto decode = [](const Bytes& file) {
    try {
      DecodeSound(file, "damaged");
    } catch (const Failure&) {
    }
  };
  ForEachDamage(Files::Read(Content::Root() / "Sounds/DotRelease.ogg"), decode);
  std::string wav(
      "RIFF\xF4\x07\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x80\xBB\0\0\0\x77\1\0\2\0\x10\0data\xD0\x07\0\0", 44);
  wav.resize(44 + 2000);
  EXPECT_EQ(DecodeSound(BytesOf(wav), "sound")->Frames(), 1000u);
  ForEachDamage({wav.begin(), wav.end()}, decode);
}

}  // namespace
}  // namespace Engine
