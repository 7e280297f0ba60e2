#include "App/Seasons/ThematicAnalytics.h"

#include "App/ParentSettings/ParentSwitches.h"
#include "App/Seasons/ThemeChecker.h"
#include "App/Seasons/ThemeOffer.h"

namespace App::Seasons {
namespace {

constexpr const char* DefaultTheme = "theme_default";

}  // namespace

void ThematicAnalytics::Initialize() {
  ThemeOffer::Events& popup = ThemeOffer::AllEvents();
  popup.onPopUpActivatedAction.Add(*this, &ThematicAnalytics::SendActivatedAnalytics);
  popup.onAcceptButtonClicked.Add(*this, &ThematicAnalytics::SendAcceptAnalytics);
  popup.onDeclineButtonClicked.Add(*this, &ThematicAnalytics::SendDeclineAnalytics);
  ParentSettings::ParentSwitches::OnThematicToggleSwitchedAction().Add(
      *this, &ThematicAnalytics::SendThemeChangeEvent);
}

void ThematicAnalytics::Dispose() {
  ThemeOffer::Events& popup = ThemeOffer::AllEvents();
  popup.onPopUpActivatedAction.Remove(*this, &ThematicAnalytics::SendActivatedAnalytics);
  popup.onAcceptButtonClicked.Remove(*this, &ThematicAnalytics::SendAcceptAnalytics);
  popup.onDeclineButtonClicked.Remove(*this, &ThematicAnalytics::SendDeclineAnalytics);
  ParentSettings::ParentSwitches::OnThematicToggleSwitchedAction().Remove(
      *this, &ThematicAnalytics::SendThemeChangeEvent);
}

void ThematicAnalytics::SendActivatedAnalytics() {
  _analyticsSender.SendSceneRelatedEvent("ds_open_popup", {{"popup", "theme_select"}});
}

void ThematicAnalytics::SendAcceptAnalytics() {
  _analyticsSender.SendButtonEvent("btn_theme_holidays");
  SendThemeApplyEvent(_settings.ThemeAnalyticName());
}

void ThematicAnalytics::SendDeclineAnalytics() {
  _analyticsSender.SendButtonEvent("btn_theme_default");
  SendThemeApplyEvent(DefaultTheme);
}

void ThematicAnalytics::SendThemeChangeEvent() {
  const bool isOn = ThematicMode::IsThematicModeEnabled();
  SendThemeApplyEvent(isOn ? _settings.ThemeAnalyticName() : DefaultTheme);
}

void ThematicAnalytics::SendThemeApplyEvent(const std::string& themeKey) {
  _analyticsSender.SendSceneRelatedEvent("ds_theme_selected", {{"theme", themeKey}});
}

}  // namespace App::Seasons
