#include "App/Modes/Scratch/Menu/ScratchMenuController.h"

#include "Storage/Preferences.h"

namespace App::Scratch {

// From then on the mode is no news in the menu of modes.
void ScratchMenuController::Start() {
  _view->SpawnCards(_cards.GetCardsData());
  Preferences::Current().SetInt("play_scratch_mode", 0);
}

void ScratchMenuController::Subscribe() {
  _view->OnSelectCard.Add(*this, &ScratchMenuController::SelectCardHandler);
  _view->OnBackBtnClicked.Add(*this, &ScratchMenuController::MoveToModeMenu);
  _backButtonService.Subscribe(*this, &ScratchMenuController::AndroidBackButtonHandler);
}

void ScratchMenuController::Unsubscribe() {
  _backButtonService.Unsubscribe(*this, &ScratchMenuController::AndroidBackButtonHandler);
  if (!_view) return;
  _view->OnSelectCard.Remove(*this, &ScratchMenuController::SelectCardHandler);
  _view->OnBackBtnClicked.Remove(*this, &ScratchMenuController::MoveToModeMenu);
}

void ScratchMenuController::SelectCardHandler(const ScratchCardData& card) {
  if (_sceneTransitionService.IsLoadingScreenActive()) return;
  _analyticsSender.AnalyticsImage = card.AnalyticsName();
  _contentService.SetCardData(card);
  _gameplayProvider.SetCurrentGameplayID("Scratch");
  _commonSounds.PlaySound_WhooshEnter();
  _gameStateService.Initialize(Game::StateNodeData::Get(Game::State::ColoringMechanic));
  _sceneTransitionService.LoadScene("Game").Forget();
}

void ScratchMenuController::Dispose() {
  GalleryControllerBase::Dispose();
  _source.Cancel();
  _drawnImagesService.ClearCollection();
}

}  // namespace App::Scratch
