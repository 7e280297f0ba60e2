#pragma once
#include "Core/Event.h"
#include "Workshop/Sound/AudioManager.h"

namespace Workshop {

// One track for the menus and one for games, of which at most one is heard. The component connects them to
// the controller; all else belongs to the run.
class BackgroundMusic : public Engine::Component {
 public:
  static void PlayMainMenuBackgroundMusic(const AudioClip& music);
  static void PlayMainMenuBackgroundMusic(const std::string& pathToMenuMelodyFromResources);
  static void PlayGameBackgroundMusic(const AudioClip& g_melody);  // null: the last one again
  static void PlayGameBackgroundMusic(const std::string& pathToGameMelodyFromResources);
  static void PauseAllBackgroundMusics();

  static void MuteBackgroundMusic(bool mute);
  static bool IsBackgroundMusicMuted();
  static void SetVolume(float value);    // of the music channel
  static void SoundVolume(float value);  // of the sound channel

  static Engine::Event<bool>& MusicSwitched();  // whether it is on

  void OnStart() override;
};

}  // namespace Workshop
