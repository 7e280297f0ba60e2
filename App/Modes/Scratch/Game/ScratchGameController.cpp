#include "App/Modes/Scratch/Game/ScratchGameController.h"

#include "Assets/Resources.h"
#include "Async/Waits.h"

namespace App::Scratch {

Task<> ScratchGameController::ShowPictureAsync(CancellationToken token) {
  _mascot->SawnView();
  const ScratchCardData& card = _contentService->Data();
  const auto loading = Resources::LoadAsync<PaintingScreen::PictureLayer>(card.ProgressMask());
  co_await _navigationGUI->SpawnCardView(card.Template(), token);
  const auto character = co_await loading;
  token.ThrowIfCancelled();
  if (!character) throw Failure("the picture " + card.FileName() + " doesn't say what to scratch free");
  _particles->UseShape(*character->Picture);
  if (_capabilities->IsSupported(SystemCapability::CapabilitiesKeys::SupportsDualCanvasLayersKey))
    _cover->SetProgressMask(character->Picture);
  else
    _cover->SetMainCanvasAsProgress();
}

Task<> ScratchGameController::HandleGameLoopAsync(CancellationToken token) {
  SendStart();
  _toolDataHolder->ChooseData();
  if (_scratchProgress->IsScratchStageCompleted())
    _stages->SetColoringStage();
  else
    _stages->SetScratchStage();
  SuggestRestartAsync(token).Forget();
  co_return;
}

Task<> ScratchGameController::SuggestRestartAsync(CancellationToken token) {
  const bool isFree = !_stages->IsScratching();
  co_await Delay(DelayBeforeRestartPopupOnStart, token);
  _userInputControl->EnableInteraction();
  if (isFree) co_await _restartQuestion->AskAsync();
}

bool ScratchGameController::IsUserDrawing() const {
  return PaintingGameController::IsUserDrawing() &&
         (!_stages->IsScratching() || _cover->IsDrawingOnVisibleCanvasPart());
}

}  // namespace App::Scratch
