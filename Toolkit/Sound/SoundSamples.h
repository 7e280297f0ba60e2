#pragma once
#include <vector>

#include "Toolkit/Sound/AudioInterfaces.h"
#include "Toolkit/Sound/AudioManager.h"

// How the sound manager is used, to try it out.
namespace Toolkit {

class TestAudio : public Engine::Component {
 public:
  void PlayMenuMelody();
  void LoadGame();
};

class TestGameAudio : public Engine::Component {
 public:
  std::vector<AudioClip> clips;

  void PlayGameMelody();
  void PlayMenuMelody();
  void PlayRandomSound();

  void OnStart() override { _controller = AudioManager::audioController(); }

 private:
  std::shared_ptr<AudioController> _controller;
};

}  // namespace Toolkit
