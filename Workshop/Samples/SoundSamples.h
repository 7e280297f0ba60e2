#pragma once
#include "Workshop/Bench.h"
#include "Workshop/Sound/AudioManager.h"

// How the workshop's sound manager is used.
namespace Workshop {

class TestAudio : public Component {
 public:
  void PlayMenuMelody();
  void LoadGame();
};

class TestGameAudio : public Component {
 public:
  std::vector<AudioClip> clips;

  void PlayGameMelody();
  void PlayMenuMelody();
  void PlayRandomSound();

  // These use SoundEffect, where each voice ends the one before it.
  void PlayNextVoice();
  void PlayLoop();
  void SwitchMelody();
  void BeSilent();  // the background's melodies, too
  Task<> WalkPast();
  void EnableSound(bool isOn);
  void EnableMusic(bool isOn);

  void OnStart() override { _controller = AudioManager::audioController(); }
  void OnDestroyed() override;

 private:
  std::shared_ptr<AudioController> _controller;
  std::size_t _nextVoice = 0;
  int _melody = 0, _walker = 0;
};

void BuildAudioTest(SceneObject& scene, UI::Canvas& canvas);
void BuildGameAudioTest(SceneObject& scene, UI::Canvas& canvas);  // the scene "GameTest"

}  // namespace Workshop
