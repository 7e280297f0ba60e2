#include "App/Modes/DotToDot/Game/DotToDotGameController.h"

namespace App::DotToDot {

void DotToDotGameController::Initialize() {
  ThenColorGameController::Initialize();
  _connecting->onCompleted.Add(*this, &DotToDotGameController::CompleteGame);
}

Task<> DotToDotGameController::ShowPictureAsync(CancellationToken token) {
  co_await ThenColorGameController::ShowPictureAsync(token);
  _pictureHolder->picture = _view->Card().Get<DotToDotPicture>();
  _pictureHolder->picture->Initialize();
}

// Whoever leaves in the middle of the celebration finds the whole drawing on the card.
Task<> DotToDotGameController::SaveOnLeaving() {
  if (_connectionProgress->IsFirstStageCompleted()) {
    _pictureHolder->picture->FastShowImage();
    _pictureHolder->picture->LineParent().SetActive(false);
  }
  return ThenColorGameController::SaveOnLeaving();
}

void DotToDotGameController::Tick() {
  if (_stages->IsColoring()) ThenColorGameController::Tick();
}

Task<> DotToDotGameController::HandleGameLoopAsync(CancellationToken token) {
  co_await ThenColorGameController::HandleGameLoopAsync(token);
  TellServer("game-start");
}

void DotToDotGameController::CompleteGame() {
  ThenColorGameController::CompleteGame();
  TellServer("game-complete");
}

}  // namespace App::DotToDot
