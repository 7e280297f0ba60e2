#include "App/ModeMenu/ModeMenuController.h"

#include "App/BackButton/QuitGamePopup.h"

namespace App::ModeMenu {

void ModeMenuController::Initialize() {
  _backButtonService.Subscribe(*this, &ModeMenuController::HandleBackButtonPressed);
  _sceneTransitionService.AddPostLoadTask(_view.SpawnCardsAsync());
}

void ModeMenuController::Dispose() {
  _backButtonService.Unsubscribe(*this, &ModeMenuController::HandleBackButtonPressed);
}

void ModeMenuController::HandleBackButtonPressed() {
  auto* popup = BackButton::QuitGamePopup::Instance();
  if (!popup) return;
  popup->IsPopupShowed() ? popup->HidePopup() : popup->ShowPopup();
}

}  // namespace App::ModeMenu
