#include "App/GameHost/GameplaySequenceBase.h"

#include "Async/Waits.h"

namespace App::GameHost {

Task<> GameplaySequenceBase::InitializeAsync(CancellationToken token) {
  _gameCompleted = false;
  if (WithLogicalConclusion()) co_return;
  StopGameCompleteTimeLoop();
  _timeToCompleteRoutineSource = CancellationSource({token, Lifetime()});
  StartGameCompleteTimeLoopAsync(_timeToCompleteRoutineSource.Token()).Forget();
}

Task<> GameplaySequenceBase::StartGameCompleteTimeLoopAsync(CancellationToken token) {
  co_await UnscaledDelay(TIME_TO_COMPLETE_GAME, token);
  CompleteGame();
}

void GameplaySequenceBase::ReturnToMenu() {
  StopGameCompleteTimeLoop();
  TrySendGameCompletedEvent();
}

bool GameplaySequenceBase::TrySendGameCompletedEvent() {
  if (!_gameCompleted) return false;
  _gameCompleted = false;
  _analyticsTracker->SendGameCompleted();
  return true;
}

}  // namespace App::GameHost
