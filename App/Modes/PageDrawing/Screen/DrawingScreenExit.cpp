/*
 * Takes the child out of a picture: the button and the back key both end in OnBackBtnClick, and
 * Leave hands ExitGameAsync to the scene loader. _isSubscribed keeps the back key's subscription
 * single, since showing the button, leaving, disabling and an opening recommendation all touch it.
 * Failures in saving or unloading are caught on the spot, so the exit goes on to its end.
 */
#include "App/Modes/PageDrawing/Screen/DrawingScreenExit.h"

#include "Async/Waits.h"
#include "Core/Log.h"

namespace App::PageDrawing {

void DrawingScreenExit::OnCreated() {
  backButton->Object().Get<UI::Button>().OnClick(*this, &DrawingScreenExit::HandleGuiBackButtonPressed);
  _recommendations->OnLoadNextCard.Add(*this, &DrawingScreenExit::UnsubscribeFromBackBtnEvent);
}

void DrawingScreenExit::ShowBackButton() {
  backButton->Show(true);
  if (std::exchange(_isSubscribed, true)) return;  // a question may lie above it on the stack
  _backButtonService->Subscribe(*this, &DrawingScreenExit::OnBackBtnClick);
}

void DrawingScreenExit::UnsubscribeFromBackBtnEvent() {
  if (std::exchange(_isSubscribed, false))
    _backButtonService->Unsubscribe(*this, &DrawingScreenExit::OnBackBtnClick);
}

void DrawingScreenExit::HandleGuiBackButtonPressed() {
  _commonSounds->PlaySound_BackTap();
  OnBackBtnClick();
}

Task<> DrawingScreenExit::TryLoadModeMainSceneAsync(CancellationToken token) {
  const bool asks = _gameController->IsNeedExitPopupShow();
  // When no question is needed, the dialogue is skipped. A refusal changes nothing, so both ways
  // back stay open.
  if (!asks || co_await _exitPopupController->ShowDialogueWindowAsync(token)) Leave();
}

void DrawingScreenExit::Leave() {
  // Both ways back are closed before the load starts, so a second press can't begin another exit.
  backButton->Object().Get<UI::Button>().Clicked.Remove(*this,
                                                        &DrawingScreenExit::HandleGuiBackButtonPressed);
  UnsubscribeFromBackBtnEvent();
  OnBackButtonClicked();
  _sceneLoaderService
      ->LoadScene(_drawingContentService->PreviousScene, nullptr, [this] { return ExitGameAsync(); })
      .Forget();
}

Task<> DrawingScreenExit::ExitGameAsync() {
  co_await Delay(0.25);
  // Saving goes first, before the resets below change what the child left.
  co_await SaveAsync();
  _gameController->ResetSpine();
  _toolDataHolder->ResetToolData();
  // This is raised after a failed save too, since SaveAsync lets no exception out.
  OnReturnToMenu();
  co_await UnloadAsync();
}

Task<> DrawingScreenExit::SaveAsync() {
  try {
    co_await _gameController->WriteResultAsync();
  } catch (...) {
    Log::Exception(std::current_exception(), "saving the picture");
    // Not awaited, so the exit doesn't wait for the popup.
    _popups->ShowAsync(Popups::PopupType::NoMemory, {}).Forget();
  }
}

Task<> DrawingScreenExit::UnloadAsync() {
  using namespace ContentDelivery;
  try {
    // The two unloads are awaited together; when one fails, that is logged and the exit still
    // completes.
    co_await WhenAll({_contentDeliveryService->UnloadBundleFromMemoryByType<DownloadedLevel>(),
                      _contentDeliveryService->UnloadBundleFromMemoryByType<DownloadedWorld>()});
  } catch (...) {
    Log::Exception(std::current_exception(), "unloading the picture's content");
  }
}

}  // namespace App::PageDrawing
