#include "App/GameHost/HostedGame.h"

#include "Async/Waits.h"

namespace App::GameHost {

Task<> HostedGame::InitializeAsync(CancellationToken token) {
  _gameCompleted = false;
  if (WithLogicalConclusion()) co_return;
  StopGameCompleteTimeLoop();
  _timeToCompleteRoutineSource = CancellationSource({token, Lifetime()});
  StartGameCompleteTimeLoopAsync(_timeToCompleteRoutineSource.Token()).Forget();
}

Task<> HostedGame::StartGameCompleteTimeLoopAsync(CancellationToken token) {
  co_await UnscaledDelay(TIME_TO_COMPLETE_GAME, token);
  CompleteGame();
}

void HostedGame::ReturnToMenu() {
  StopGameCompleteTimeLoop();
  TrySendGameCompletedEvent();
}

bool HostedGame::TrySendGameCompletedEvent() {
  if (!_gameCompleted) return false;
  _gameCompleted = false;
  _analyticsTracker->SendGameCompleted();
  return true;
}

}  // namespace App::GameHost
