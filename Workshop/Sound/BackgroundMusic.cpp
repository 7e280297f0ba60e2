#include "Workshop/Sound/BackgroundMusic.h"

#include "Core/Run.h"

namespace Workshop {
namespace {

using namespace Engine;

constexpr int None = -1111;

struct State {
  std::shared_ptr<AudioController> controller;
  AudioClip menuMelody, gameMelody;
  int menuBgMusicID = None, gameBgMusicID = None;
  Event<bool> switched;

  void Stop(int& id) const { controller->StopPlayingMusicClip(std::exchange(id, None)); }
};

State& Current() { return OfRun<State>(); }

AudioClip ClipAt(const std::string& path) {
  try {
    return Audio::Current().Clip(path);
  } catch (const Failure& why) {
    Log::Error(why.what());
    return nullptr;
  }
}

}  // namespace

void BackgroundMusic::OnStart() {
  if (!Current().controller) Current().controller = AudioManager::audioController();
}

void BackgroundMusic::PlayMainMenuBackgroundMusic(const AudioClip& music) {
  State& state = Current();
  if (!music || !state.controller) return;
  state.Stop(state.gameBgMusicID);
  if (music != state.menuMelody) state.Stop(state.menuBgMusicID);
  state.menuMelody = music;
  if (state.menuBgMusicID != None) return state.controller->ResumeClipIfInPause(state.menuBgMusicID);
  state.menuBgMusicID = state.controller->PlayMusicClip(music, 1);
}

void BackgroundMusic::PlayMainMenuBackgroundMusic(const std::string& pathToMenuMelodyFromResources) {
  PlayMainMenuBackgroundMusic(ClipAt(pathToMenuMelodyFromResources));
}

void BackgroundMusic::PlayGameBackgroundMusic(const AudioClip& g_melody) {
  State& state = Current();
  if (g_melody) state.gameMelody = g_melody;
  if (!state.gameMelody || !state.controller) return;
  state.controller->PausePlayingClip(state.menuBgMusicID);
  if (state.controller->IsMusicClipCodePlaying(state.gameBgMusicID)) return;
  state.Stop(state.gameBgMusicID);  // a paused one
  state.gameBgMusicID = state.controller->PlayMusicClip(state.gameMelody, 1);
}

void BackgroundMusic::PlayGameBackgroundMusic(const std::string& pathToGameMelodyFromResources) {
  PlayGameBackgroundMusic(ClipAt(pathToGameMelodyFromResources));
}

void BackgroundMusic::PauseAllBackgroundMusics() {
  const State& state = Current();
  if (!state.controller) return;
  state.controller->PausePlayingClip(state.menuBgMusicID);
  state.controller->PausePlayingClip(state.gameBgMusicID);
}

void BackgroundMusic::MuteBackgroundMusic(bool mute) {
  const State& state = Current();
  if (!state.controller) return;
  state.controller->SetMusicEnabled(!mute);
  state.switched(state.controller->IsMusicEnabled());
}

bool BackgroundMusic::IsBackgroundMusicMuted() {
  const auto& controller = Current().controller;
  return controller && !controller->IsMusicEnabled();
}

void BackgroundMusic::SetVolume(float value) {
  if (const auto& controller = Current().controller) controller->SetMusicVolume(value);
}
void BackgroundMusic::SoundVolume(float value) {
  if (const auto& controller = Current().controller) controller->SetSoundVolume(value);
}

Event<bool>& BackgroundMusic::MusicSwitched() { return Current().switched; }

}  // namespace Workshop
