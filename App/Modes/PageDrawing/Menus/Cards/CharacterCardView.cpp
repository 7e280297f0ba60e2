/*
 * Takes a card from the tap to a loaded level. A tap switches the card off, then the level is
 * loaded from the device or downloaded, and its world after it; OnSelect is called only when both
 * are there. On failure the loading mark comes back, with a popup for some causes, and the card
 * can be tapped again. Init() must come before ShowState(), and taps before it are ignored.
 */
#include "App/Modes/PageDrawing/Menus/Cards/CharacterCardView.h"

#include "App/Analytics/AnalyticsExtensions.h"
#include "Async/Waits.h"
#include "Core/Finally.h"
#include "Core/Log.h"
#include "Core/LowerCase.h"
#include "Motion/Timeout.h"
#include "Scene/Scenes.h"

namespace App::PageDrawing {

void CharacterCardView::Init(CharacterCardData levelData, CancellationToken token) {
  LevelData = std::move(levelData);
  _sceneToken = std::move(token);
}

void CharacterCardView::ShowState() {
  NewContentNotification->SetActiveAsync(LevelData->HasNewContent, Lifetime()).Forget();
  // A begun picture that is no longer on the device gets the loading mark and not this badge.
  const bool isBegun = LevelData->HasPaintingProgress && LevelData->IsCached;
  PaintingInProgress->SetActiveAsync(isBegun, Lifetime()).Forget();
  Loading->SetActiveAsync(!LevelData->IsCached, Lifetime()).Forget();
}

Task<> CharacterCardView::ReleaseWhenQuiet() {
  co_await WaitUntil([this] { return _autoLoadService->CurrentDownloadsCount() == 0; }, _sceneToken);
  SetInteractable(true);
}

void CharacterCardView::HandleButtonClicked() {
  if (!LevelData) return;
  // Off before the first wait, so that a second tap can't start a second load. This method's task
  // doesn't switch it on again after success.
  SetInteractable(false);
  OnTapped(*this);
  HandleButtonClickedAsync().Forget();
}

Task<> CharacterCardView::HandleButtonClickedAsync() {
  ReportTap();
  bool isCached = false, isLoaded = false, isDiskFull = false;
  try {
    isCached =
        co_await _contentDeliveryService->DataCachedAsync(LevelData->DownloadableLevelData, _sceneToken);
    isLoaded = co_await TryLoadAsync(isCached);
  } catch (const StorageFull&) {
    isDiskFull = true;
  } catch (const Failure& failure) {
    Log::Warning("The card of " + LevelData->Level.name + ": " + failure.what());
  }
  // Failures are caught above, but once the scene is gone nothing below may touch the card.
  _sceneToken.ThrowIfCancelled();
  if (isLoaded) {
    if (!isCached) Loading->FadeOut(_sceneToken).Forget();
    co_return OnSelect(*this, isCached);
  }
  Loading->SetActiveAsync(true, _sceneToken).Forget();
  if (isDiskFull) co_await _popupsShowingService->ShowAsync(Popups::PopupType::NoMemory, _sceneToken);
  SetInteractable(true);
}

void CharacterCardView::ReportTap() {
  _commonSounds->PlaySound_ChooseTap();
  _analyticsSender->AnalyticsCategory = LevelData->World.name;
  _analyticsSender->AnalyticsImage = LevelData->Level.name;
  _analyticsSender->SendEvent("ds_image_icon_clicked",
                              {{"image", LowerCase(LevelData->Level.name)},
                               {"category", LowerCase(LevelData->World.name)},
                               {"scene", Analytics::GetAnalyticsActiveSceneName(
                                             Game::State::MainMenu, Scenes::Current().ActiveName())}});
}

Task<bool> CharacterCardView::TryLoadAsync(bool isCached) {
  // Dropped first, so that a level from an earlier tap isn't taken for the result of this one.
  DownloadedLevel = nullptr;
  if (isCached)
    co_await LoadFromDeviceAsync();
  else if (!co_await DownloadAsync())
    co_return false;
  if (!DownloadedLevel) co_return false;
  DownloadedWorld = co_await _contentDeliveryService->DownloadAsync<ContentDelivery::DownloadedWorld>(
      LevelData->DownloadableWorldData, {});
  co_return DownloadedWorld != nullptr;
}

Task<> CharacterCardView::LoadFromDeviceAsync() {
  DownloadedLevel = co_await _contentDeliveryService->DownloadAsync<ContentDelivery::DownloadedLevel>(
      LevelData->DownloadableLevelData, {});
}

Task<bool> CharacterCardView::DownloadAsync() {
  const Task<> shown = Loading->FadeIn(_sceneToken);
  const bool isOnline = co_await _internetDataTransferChecker->CheckConnectionAsync(_sceneToken);
  // Otherwise a quick answer would set the arrow while FadeIn() still goes on to show the circle.
  co_await shown;
  if (!isOnline) {
    Loading->SetActiveAsync(true, _sceneToken).Forget();
    co_await _popupsShowingService->ShowAsync(Popups::PopupType::NoConnection, _sceneToken);
    co_return false;
  }
  _autoLoadService->IncrementCurrentDownloadsCount();
  const Timeout timeout(*this, MaximumLoadingDuration, _sceneToken);
  // Takes the count back on every way out, by exception too; ReleaseWhenQuiet() waits for it to
  // reach zero.
  const Finally end([this] { _autoLoadService->DecrementCurrentDownloadsCount(); });
  try {
    co_await DownloadLevelAsync(timeout.Token());
  } catch (const Cancelled&) {
    // The scene's cancelling goes on up from here; the timeout's is answered below with a popup.
    _sceneToken.ThrowIfCancelled();
  }
  // True only says that the time didn't run out; TryLoadAsync() still looks whether a level came.
  if (!timeout.IsOver()) co_return true;
  Loading->SetActiveAsync(true, _sceneToken).Forget();
  co_await _popupsShowingService->ShowAsync(Popups::PopupType::Other, _sceneToken);
  co_return false;
}

// The turning circle is seen for a while, however fast the line is.
Task<> CharacterCardView::DownloadLevelAsync(CancellationToken token) {
  const Task<> seen = Engine::Start([token]() -> Task<> { co_await Delay(MinimalLoadingDuration, token); });
  const auto level = co_await _contentDeliveryService->DownloadAsync<ContentDelivery::DownloadedLevel>(
      LevelData->DownloadableLevelData, token);
  token.ThrowIfCancelled();
  // Runs beside the download, so the card waits for the longer of the two, not for their sum.
  co_await seen;
  DownloadedLevel = level;
}

}  // namespace App::PageDrawing
