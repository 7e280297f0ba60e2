#include "App/Sounds/MusicService.h"

#include <algorithm>

#include "App/ParentSettings/ParentSwitches.h"
#include "App/Shell/ThematicMode.h"
#include "Async/Waits.h"
#include "Audio/Audio.h"
#include "Core/Finally.h"
#include "Core/Log.h"

namespace App::Sounds {

using ParentSettings::ParentSwitches;
using Shell::ThematicMode;

void MusicService::Initialize() {
  ParentSwitches::OnThematicToggleSwitchedAction().Add(*this, &MusicService::ApplyMenuMusic);
}

void MusicService::Dispose() {
  _source.Cancel();
  _debounceCts.Cancel();
  ParentSwitches::OnThematicToggleSwitchedAction().Remove(*this, &MusicService::ApplyMenuMusic);
}

const Music& MusicService::GameplayMusic() const {
  return ThematicMode::IsThematicModeEnabled() ? _musicSettings.thematicGameplayMusic
                                               : _musicSettings.defaultGameplayMusic;
}
const Music& MusicService::MenuMusic() const {
  return ThematicMode::IsThematicModeEnabled() ? _musicSettings.thematicMenuMusic
                                               : _musicSettings.defaultMenuMusic;
}

Task<> MusicService::ApplyMenuMusicAsync() {
  const CancellationToken token = _debounceCts.Restart();
  try {
    co_await Delay(SpamDelay, token);
  } catch (const Cancelled&) {
    co_return;
  }
  Switch(&MusicService::MenuMusic);
}

void MusicService::SetVolume(float volume) {
  _volume = volume / GlobalMusicVolume;
  _music.SetVolume(_volume);
}

// Never fails, so that the next one always gets its turn.
Task<> MusicService::SwitchAfter(Task<> previous, Choice choice) {
  if (previous.IsStarted()) co_await previous;
  try {
    co_await ApplyMusic((this->*choice)());
  } catch (const Cancelled&) {  // the next switch waits for this one, and must not end with it
  } catch (...) {
    Log::Exception(std::current_exception(), "the music");
  }
}

Task<> MusicService::ApplyMusic(const Music& pieces) {
  if (std::ranges::find(pieces, _clipReference) != pieces.end()) co_return;
  co_await ReleaseMusicAssetAsync();
  _clipReference = NextOf(pieces);
  co_await ApplyMusicAsync(_source.Restart());
}

Task<> MusicService::ReleaseMusicAssetAsync() {
  if (!_clipReference) co_return;
  _music.Stop(float(MusicFadeOutTime));
  co_await Delay(MusicFadeOutTime);
  Resources::Unload<SoundClip>(_clipReference.Name());
  std::exchange(_clipReference, {}).Release();
}

Task<> MusicService::ApplyMusicAsync(CancellationToken token) {
  _music = {};
  const Finally forgetUnlessPlayed([this] {
    if (!_music.IsPlaying()) std::exchange(_clipReference, {}).Release();
  });
  const std::shared_ptr<SoundClip> clip = co_await _clipReference.Load();
  if (!clip) throw Failure("there is no music " + _clipReference.Name());
  if (token.IsCancelled()) co_return;
  MixerGroup& group = _audioSettings.audioMixerGroupDataMusic.AudioMixerGroup();
  _music = Audio::Current().Play(clip, {.volume = _volume, .loop = true, .group = &group});
}

}  // namespace App::Sounds
