#include "App/Preferences/SharedPreferences.h"

#include "Core/Log.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"

namespace App {
namespace {

using namespace Engine;

constexpr const char* SessionCountKey = "session_count";
constexpr const char* NotificationsKey = "IsUserAllowNotificationInOnboarding";
constexpr const char* MenuOrderKey = "menu-order-data";

}  // namespace

SharedPreferences::SharedPreferences() {
  Preferences::Current().Increase(SessionCountKey);
  Preferences::Current().Save();
}

int SharedPreferences::SessionCount() const { return Preferences::Current().GetInt(SessionCountKey); }

bool SharedPreferences::AreNotificationsAllowedInOnboarding() const {
  return Preferences::Current().GetInt(NotificationsKey) == 1;
}

void SharedPreferences::AllowNotificationsInOnboarding() {
  Preferences::Current().SetAtOnce(NotificationsKey, 1);
}

std::vector<std::string> SharedPreferences::ChosenWorldsOrder() const {
  try {
    return FromJson<std::vector<std::string>>(Preferences::Current().GetString(MenuOrderKey, "[]"));
  } catch (const Failure& failure) {
    Log::Warning("the saved order of the menu can't be read: " + std::string(failure.what()));
    return {};
  }
}

void SharedPreferences::ChosenWorldsOrder(const std::vector<std::string>& names) {
  Preferences::Current().SetAtOnce(MenuOrderKey, ToJson(names));
}

}  // namespace App
