#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Support/Player.h"
#include "Support/TempFolder.h"
#include "Workshop/Samples/SoundSamples.h"
#include "Workshop/Sound/BackgroundMusic.h"
#include "Workshop/Sound/SoundEffect.h"

namespace Workshop {
namespace {

using namespace Engine;

constexpr const char* MusicVolumeKey = "SoundManager.Audio.AudioController.musicVolume";
constexpr const char* MusicEnabledKey = "SoundManager.Audio.AudioController.musicEnabled";

class SoundManager : public testing::Test {
 protected:
  SoundManager() {
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
    WindowSettings::Current().headless = true;
    SceneObject& object = Scenes::Current().Persistent().AddChild("Sound");
    object.AddComponent<AudioManager>();
    object.AddComponent<BackgroundMusic>();
    Step(0.01);
  }
  static void Step(double seconds) { FrameLoop::Current().Step(seconds); }
  static AudioClip Clip(const std::string& name, double seconds) {
    auto clip = std::make_shared<SoundClip>(name, 1);
    clip->samples.assign(std::size_t(seconds * SoundClip::Rate), 1000);
    return clip;
  }
  static AudioController& Controller() { return *AudioManager::audioController(); }
  static TestGameAudio& AddSamples(const AudioClip& clip) {
    auto& samples = Scenes::Current().Persistent().AddChild("Samples").AddComponent<TestGameAudio>();
    samples.clips = {clip};
    Step(0.01);
    return samples;
  }

  TempFolder folder_;
  Engine::Run run_;
};

TEST_F(SoundManager, ReadsAndWritesWhatEarlierRunsSaved) {
  Preferences& preferences = Preferences::Current();
  EXPECT_EQ(preferences.GetString(MusicEnabledKey),
            "AAEAAAD/////AQAAAAAAAAAEAQAAAA5TeXN0ZW0uQm9vbGVhbgEAAAAHbV92YWx1ZQABAQs=");
  Controller().SetMusicVolume(0.4f);
  const std::string saved = preferences.GetString(MusicVolumeKey);
  EXPECT_EQ(saved, "AAEAAAD/////AQAAAAAAAAAEAQAAAA1TeXN0ZW0uU2luZ2xlAQAAAAdtX3ZhbHVlAAvNzMw+Cw==");
  EXPECT_FLOAT_EQ(SavableValue<float>(MusicVolumeKey, 1).Value(), 0.4f);

  const std::string flag = preferences.GetString(MusicEnabledKey);
  for (const std::string& damaged :
       {std::string(), std::string("?"), saved.substr(8), saved + "AAAA", flag}) {
    preferences.SetString(MusicVolumeKey, damaged);
    EXPECT_EQ(SavableValue<float>(MusicVolumeKey, 1).Value(), 1) << damaged;
  }
}

TEST_F(SoundManager, ChannelsTurnWhatPlays) {
  AudioController& controller = Controller();
  controller.SetMusicEnabled(false);
  controller.SetMusicVolume(1.5f);
  EXPECT_EQ(controller.MusicVolume(), 1);
  controller.SetMusicVolume(0.5f);
  EXPECT_EQ(controller.PlayMusicClip(Clip("tune", 1), 0.5f), 1);
  const auto level = [] {
    float output[2000];
    Audio::Current().GetMixer().Mix(output, 1000);
    return output[1999] * 32768;
  };
  EXPECT_NEAR(level(), 0, 1);
  controller.SetMusicEnabled(true);
  EXPECT_NEAR((level(), level()), 250, 1);
  controller.SetSoundEnabled(false);
  EXPECT_NEAR(level(), 250, 1);
}

TEST_F(SoundManager, CodesEndWithTheirSoundsUnlessPaused) {
  AudioController& controller = Controller();
  const int sound = SoundEffect::PlaySound(controller, Clip("sound", 0.1));
  const int paused = SoundEffect::PlaySound(controller, Clip("paused", 0.1));
  controller.PausePlayingClip(paused);
  EXPECT_TRUE(controller.IsAudioClipCodePlaying(sound));
  Step(0.2);
  EXPECT_FALSE(controller.IsAudioClipCodePlaying(sound));
  EXPECT_EQ(SoundEffect::PlaySound(controller, Clip("next", 0.1)), 3);
  controller.ResumeClipIfInPause(paused);
  EXPECT_TRUE(controller.IsAudioClipCodePlaying(paused));
}

TEST_F(SoundManager, TheSameMusicGoesOn) {
  const int first = SoundEffect::PlayMusic(Controller(), Clip("tune", 1));
  EXPECT_EQ(SoundEffect::PlayMusic(Controller(), Clip("tune", 1)), -111);
  EXPECT_TRUE(Controller().IsMusicClipCodePlaying(first));
  SoundEffect::PlayMusic(Controller(), Clip("other", 1));
  EXPECT_FALSE(Controller().IsMusicClipCodePlaying(first));
}

TEST_F(SoundManager, MenuAndGameMusicTakeTurns) {
  const AudioClip menu = Clip("menu", 9), game = Clip("game", 9);
  const auto isPlaying = [](int code) { return Controller().IsMusicClipCodePlaying(code); };
  BackgroundMusic::PlayMainMenuBackgroundMusic(menu);
  BackgroundMusic::PlayGameBackgroundMusic(game);
  EXPECT_TRUE(!isPlaying(1) && isPlaying(2));
  BackgroundMusic::PlayMainMenuBackgroundMusic(menu);
  EXPECT_TRUE(isPlaying(1) && !isPlaying(2));
  BackgroundMusic::MuteBackgroundMusic(true);
  EXPECT_TRUE(BackgroundMusic::IsBackgroundMusicMuted());
}

TEST_F(SoundManager, SilenceIsForTheBackgroundToo) {
  TestGameAudio& samples = AddSamples(Clip("sound", 1));
  samples.PlayLoop();
  BackgroundMusic::PlayGameBackgroundMusic(Clip("game", 9));
  samples.BeSilent();
  EXPECT_FALSE(Controller().IsAudioClipCodePlaying(1) || Controller().IsMusicClipCodePlaying(2));
}

TEST_F(SoundManager, ASoundWalksFromTheLeftToTheRight) {
  AddSamples(Clip("steps", 1)).WalkPast().Forget();
  const auto isMoreOnTheLeft = [] {
    float output[2000];
    Audio::Current().GetMixer().Mix(output, 1000);
    return output[1998] > output[1999];
  };
  Step(0.1);
  EXPECT_TRUE((isMoreOnTheLeft(), isMoreOnTheLeft()));
  for (int i = 0; i < 30; ++i) Step(0.1);
  EXPECT_FALSE((isMoreOnTheLeft(), isMoreOnTheLeft()));
  for (int i = 0; i < 15; ++i) Step(0.1);
  EXPECT_FALSE(Controller().IsAudioClipCodePlaying(1));
}

TEST(SoundSamples, TheMelodyOfMenusGoesOnToAGameAndEndsAtTheStart) {
  Play::Player player({.app = {.firstScene = "AudioTest"}});
  const auto isPlaying = [] { return AudioManager::audioController()->IsMusicClipCodePlaying(1); };
  const auto goBy = [&player](const char* button, const char* scene) {
    player.WaitForObject(button, 10);
    player.Wait(0.5);
    player.Tap(button);
    player.WaitForScene(scene, 5);
    player.Wait(0.1);
  };
  goBy("MenuMelody", "AudioTest");
  goBy("Game", "GameTest");
  EXPECT_TRUE(isPlaying());
  goBy("Back", "Workshop");
  goBy("AudioTest", "AudioTest");
  goBy("MenuMelody", "AudioTest");
  EXPECT_TRUE(isPlaying());
  goBy("Back", "Workshop");
  EXPECT_FALSE(isPlaying());
}

}  // namespace
}  // namespace Workshop
