#include "App/ModeMenu/ThematicPopupEventsHandler.h"

#include "App/Shell/ThematicMode.h"

namespace App::ModeMenu {

using Seasons::ThemeOffer;

void ThematicPopupEventsHandler::Start() {
  if (Shell::ThematicMode::HasChoice()) return;
  ThemeOffer::Events& popup = ThemeOffer::AllEvents();
  popup.onPopUpActivatedAction.Add(*this, &ThematicPopupEventsHandler::OnPopupActivated);
  popup.onPopUpClosedAction.Add(*this, &ThematicPopupEventsHandler::OnPopupClosed);
  popup.onAcceptButtonClicked.Add(*this, &ThematicPopupEventsHandler::ReloadMenu);
  _offer.Offer();
}

void ThematicPopupEventsHandler::Dispose() {
  ThemeOffer::Events& popup = ThemeOffer::AllEvents();
  popup.onPopUpActivatedAction.Remove(*this, &ThematicPopupEventsHandler::OnPopupActivated);
  popup.onPopUpClosedAction.Remove(*this, &ThematicPopupEventsHandler::OnPopupClosed);
  popup.onAcceptButtonClicked.Remove(*this, &ThematicPopupEventsHandler::ReloadMenu);
}

}  // namespace App::ModeMenu
