#include "App/ModeMenu/ThematicPopupEventsHandler.h"

#include "App/Shell/ThematicMode.h"

namespace App::ModeMenu {

using Seasons::ThemeOffer;

void ThematicPopupEventsHandler::Start() {
  if (Shell::ThematicMode::HasChoice()) return;
  ThemeOffer::Events& popup = ThemeOffer::AllEvents();
  popup.OnPopUpActivatedAction.Add(*this, &ThematicPopupEventsHandler::OnPopupActivated);
  popup.OnPopUpClosedAction.Add(*this, &ThematicPopupEventsHandler::OnPopupClosed);
  popup.OnAcceptButtonClicked.Add(*this, &ThematicPopupEventsHandler::ReloadMenu);
  _offer.Offer();
}

void ThematicPopupEventsHandler::Dispose() {
  ThemeOffer::Events& popup = ThemeOffer::AllEvents();
  popup.OnPopUpActivatedAction.Remove(*this, &ThematicPopupEventsHandler::OnPopupActivated);
  popup.OnPopUpClosedAction.Remove(*this, &ThematicPopupEventsHandler::OnPopupClosed);
  popup.OnAcceptButtonClicked.Remove(*this, &ThematicPopupEventsHandler::ReloadMenu);
}

}  // namespace App::ModeMenu
