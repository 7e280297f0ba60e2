#include "App/Modes/Coloring/Menu/ColoringMenuController.h"

namespace App::Coloring {

void ColoringMenuController::Subscribe() {
  _internalView->OnSelectCard.Add(*this, &ColoringMenuController::SelectCardHandler);
  _internalView->OnBackBtnClicked.Add(*this, &ColoringMenuController::MoveToModeMenu);
  _backButtonService.Subscribe(*this, &ColoringMenuController::AndroidBackButtonHandler);
}

void ColoringMenuController::Unsubscribe() {
  _backButtonService.Unsubscribe(*this, &ColoringMenuController::AndroidBackButtonHandler);
  if (!_internalView) return;
  _internalView->OnSelectCard.Remove(*this, &ColoringMenuController::SelectCardHandler);
  _internalView->OnBackBtnClicked.Remove(*this, &ColoringMenuController::MoveToModeMenu);
}

void ColoringMenuController::SelectCardHandler(const ColoringCardData& data) {
  if (_sceneTransitionService.IsLoadingScreenActive()) return;
  _analyticsSender.AnalyticsImage = data.AnalyticsName();
  _contentService.SetCardData(data);
  _gameplayProvider.SetCurrentGameplayID("Coloring");
  _commonSounds.PlaySound_WhooshEnter();
  _gameStateService.Initialize(Game::StateNodeData::Get(Game::State::ColoringMechanic));
  _sceneTransitionService.LoadScene("Game").Forget();
}

void ColoringMenuController::Dispose() {
  GalleryControllerBase::Dispose();
  _source.Cancel();
  _drawnImagesService.ClearCollection();
}

}  // namespace App::Coloring
