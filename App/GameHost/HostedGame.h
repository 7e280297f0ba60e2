#pragma once
#include "App/Analytics/Attribution/IGameplayAnalyticsTracker.h"
#include "App/Sounds/MusicService.h"

namespace App::GameHost {

using namespace Engine;

// Base of what runs a mode. It is on the root of the mode's template, whose AddScope makes the mode's own
// services. The scene "Game" calls, each once and in this order:
//   InitializeAsync, AppearAsync, HandleGameLoopAsync, and when the scene ends Dispose.
// The first ones run behind the loading screen. HandleGameLoopAsync starts the game and returns; the mode
// lets touches through when it is ready for them.
//
// The mode leaves by its ReturnToMenu: that calls this one, then SwitchToMenuMusic, and loads its menu.
class HostedGame : public Component {
 public:
  static constexpr float TIME_TO_COMPLETE_GAME = 10;  // seconds

  // Whether the mode itself calls CompleteGame. Otherwise a game counts as completed after some time.
  virtual bool WithLogicalConclusion() const = 0;
  virtual Task<> AppearAsync(CancellationToken token) = 0;
  virtual Task<> HandleGameLoopAsync(CancellationToken token) = 0;
  virtual void Dispose() = 0;  // everything of the scene still lives
  // Where a game that can't start leads back to; empty: home.
  virtual std::string SceneBefore() const { return {}; }

  // Those who override these call them first.
  virtual Task<> InitializeAsync(CancellationToken token);
  virtual void CompleteGame() { _gameCompleted = true; }
  virtual void ReturnToMenu();

 protected:
  void SwitchToMenuMusic() { _musicService->ApplyMenuMusic(); }
  bool TrySendGameCompletedEvent();  // once a completion
  void StopGameCompleteTimeLoop() { _timeToCompleteRoutineSource.Cancel(); }

 private:
  Task<> StartGameCompleteTimeLoopAsync(CancellationToken token);

  Needs<Sounds::MusicService> _musicService{*this};
  Needs<Analytics::IGameplayAnalyticsTracker> _analyticsTracker{*this};
  CancellationSource _timeToCompleteRoutineSource;
  bool _gameCompleted = false;
};

}  // namespace App::GameHost
