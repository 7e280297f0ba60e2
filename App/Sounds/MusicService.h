#pragma once
#include "App/Sounds/AudioMixerGroupVolume.h"
#include "Assets/AssetReference.h"
#include "Async/Cancellation.h"
#include "Audio/SoundClip.h"
#include "Injection/Roles.h"

namespace App::Sounds {

// A piece of music that plays again and again; decoded only while it is heard.
using MusicReference = AssetReference<SoundClip>;

struct MusicSettings {
  MusicReference DefaultGameplayMusic{"Music/GameDefault"}, ThematicGameplayMusic{"Music/GameSeasonal"};
  MusicReference DefaultMenuMusic{"Music/MenuDefault"}, ThematicMenuMusic{"Music/MenuSeasonal"};
};

// The app's one background track.
//
// 1. Somebody asks for menu or gameplay music. Of several requests for menu music within 0.25 s the last
//    one counts.
// 2. The switch waits for the one before, and then picks the track, festive in its season.
// 3. When that is playing already, it goes on. Otherwise the old one fades out and is released 1 s later,
//    and the new one is loaded and played.
class MusicService : public Tracked, public IInitializable, public IDisposable {
 public:
  static constexpr double SpamDelay = 0.25;
  static constexpr double MusicFadeOutTime = 1;

  MusicService(const MusicSettings& musicSettings, const AudioSettings& audioSettings)
      : _musicSettings(musicSettings), _audioSettings(audioSettings) {}

  void Initialize() override;
  void Dispose() override;  // what plays goes on

  void ApplyMenuMusic() { ApplyMenuMusicAsync().Forget(); }
  void ApplyGameplayMusic() { Switch(&MusicService::GameplayMusic); }

 private:
  using Choice = const MusicReference& (MusicService::*)() const;
  const MusicReference& GameplayMusic() const;
  const MusicReference& MenuMusic() const;

  Task<> ApplyMenuMusicAsync();
  void Switch(Choice choice) { _switchingOperation = SwitchAfter(_switchingOperation, choice); }
  Task<> SwitchAfter(Task<> previous, Choice choice);
  Task<> ApplyMusic(MusicReference clipReference);
  Task<> ReleaseMusicAssetAsync();
  Task<> ApplyMusicAsync(CancellationToken token);

  const MusicSettings& _musicSettings;
  const AudioSettings& _audioSettings;
  CancellationSource _source, _debounceCts;
  MusicReference _clipReference;
  Voice _music;
  Task<> _switchingOperation;
};

}  // namespace App::Sounds
