#include "Workshop/Sound/SoundEffect.h"

#include <vector>

#include "Core/Run.h"

namespace Workshop::SoundEffect {
namespace {

constexpr int None = -111;

struct State {
  std::vector<int> allPlayingSoundIds, allPlayingVoiceIds, allPlayingMusicIds;
  int lastPlayingVoiceId = None, lastPlayingMusicId = None;
  std::string lastPlayingMusicName;
};

State& Current() { return Engine::OfRun<State>(); }

int Remember(std::vector<int>& ids, int id) { return ids.emplace_back(id); }

void Stop(IAudioPlayer& player, std::vector<int>& ids, int id) {
  std::erase(ids, id);
  player.StopPlayingClip(id);
}

}  // namespace

int PlaySound(IAudioPlayer& audioPlayer, const AudioClip& clip, float volume, bool loop) {
  return Remember(Current().allPlayingSoundIds, audioPlayer.PlayAudioClip2D(clip, volume, loop));
}
void StopSound(IAudioPlayer& audioPlayer, int id) { Stop(audioPlayer, Current().allPlayingSoundIds, id); }
void StopAllSounds(IAudioPlayer& audioPlayer) {
  for (const int id : Current().allPlayingSoundIds) audioPlayer.StopPlayingClip(id);
}

int PlayVoice(IAudioPlayer& audioPlayer, const AudioClip& clip, float volume, bool loop) {
  State& state = Current();
  if (state.lastPlayingVoiceId != None) StopVoice(audioPlayer, state.lastPlayingVoiceId);
  state.lastPlayingVoiceId = audioPlayer.PlayAudioClip2D(clip, volume, loop);
  return Remember(state.allPlayingVoiceIds, state.lastPlayingVoiceId);
}
void StopVoice(IAudioPlayer& audioPlayer, int id) { Stop(audioPlayer, Current().allPlayingVoiceIds, id); }
void StopAllVoice(IAudioPlayer& audioPlayer) {
  for (const int id : Current().allPlayingVoiceIds) audioPlayer.StopPlayingClip(id);
}

int PlayMusic(IMusicPlayer& musicPlayer, const AudioClip& clip, float volume) {
  State& state = Current();
  if (state.lastPlayingMusicId != None) {
    if (!clip->name.empty() && clip->name == state.lastPlayingMusicName) return None;
    StopMusic(musicPlayer, state.lastPlayingMusicId);
  }
  state.lastPlayingMusicId = musicPlayer.PlayMusicClip(clip, volume);
  state.lastPlayingMusicName = clip->name;
  return Remember(state.allPlayingMusicIds, state.lastPlayingMusicId);
}
void StopMusic(IMusicPlayer& musicPlayer, int indexOfAudio) {
  Current().lastPlayingMusicName.clear();
  std::erase(Current().allPlayingMusicIds, indexOfAudio);
  musicPlayer.StopPlayingMusicClip(indexOfAudio);
}
void StopAllMusic(IMusicPlayer& musicPlayer) {
  for (const int id : Current().allPlayingMusicIds) musicPlayer.StopPlayingMusicClip(id);
}

void EnableMusic(IAudioController& audioController, bool enabled) {
  audioController.SetMusicEnabled(enabled);
}
void EnableSound(IAudioController& audioController, bool enabled) {
  audioController.SetSoundEnabled(enabled);
}

}  // namespace Workshop::SoundEffect
