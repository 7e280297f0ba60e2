#include "App/ModeMenu/ThematicPopupEventsHandler.h"

#include "App/Seasons/ThematicPopUp.h"

namespace App::ModeMenu {

using Seasons::ThematicPopUp;

void ThematicPopupEventsHandler::Start() {
  if (Shell::ThematicMode::HasChoice() || !ThematicPopUp::Instance()) return;
  ThematicPopUp::Events& popup = ThematicPopUp::AllEvents();
  popup.OnPopUpActivatedAction.Add(*this, &ThematicPopupEventsHandler::OnPopupActivated);
  popup.OnPopUpClosedAction.Add(*this, &ThematicPopupEventsHandler::OnPopupClosed);
  popup.OnAcceptButtonClicked.Add(*this, &ThematicPopupEventsHandler::ReloadMenu);
  ThematicPopUp::Instance()->Init();
}

void ThematicPopupEventsHandler::Dispose() {
  ThematicPopUp::Events& popup = ThematicPopUp::AllEvents();
  popup.OnPopUpActivatedAction.Remove(*this, &ThematicPopupEventsHandler::OnPopupActivated);
  popup.OnPopUpClosedAction.Remove(*this, &ThematicPopupEventsHandler::OnPopupClosed);
  popup.OnAcceptButtonClicked.Remove(*this, &ThematicPopupEventsHandler::ReloadMenu);
}

}  // namespace App::ModeMenu
