#pragma once
#include <string>
#include <vector>

#include "App/Preferences/SavedPrefsValues.h"

namespace App {

// The saved values that several features share. Making it counts the session, so there is one a run.
class PPValues {
 public:
  PPValues();

  StringSavedPrefsValue MenuOrderDataPP{"menu-order-data", "[]"};
  // Keys of values that start every run from their default: whoever is the first to build one adds its key
  // here and resets it. Not stored.
  std::vector<std::string> RuntimeClearedSavedPrefs;
  BoolSavedPrefsValue IsUserAllowNotificationInOnboarding{"IsUserAllowNotificationInOnboarding", false};
  IntSavedPrefsValue SessionCount{"session_count", 0};

  // Names of worlds, the child's favourites first.
  std::vector<std::string> MenuOrderPP() const;
  void MenuOrderPP(const std::vector<std::string>& names);
};

}  // namespace App
