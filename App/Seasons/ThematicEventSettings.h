#pragma once
#include <chrono>
#include <string>

#include "Core/Run.h"

namespace App::Seasons {

// A moment of the device's own clock. A new one is the beginning of this year.
struct LocalDateTime {
  int _year = ThisYear();
  int _month = 1, _day = 1, _hour = 0, _minute = 0;

  std::chrono::system_clock::time_point GetDateTime() const;

 private:
  static int ThisYear();
};

// A holiday for which the menus offer a festive skin. Another key is another holiday: parents are asked anew.
struct ThematicEventSettings {
  std::string _toggleLabel = "Thematic mode";
  std::string _themeKey = "none";
  std::string _themeAnalyticName = "theme_nameHere";
  bool _isDisableEventByDate = true;
  LocalDateTime _endDate;

  // The run's present one.
  static ThematicEventSettings& Current();

  const std::string& ToggleLabel() const { return _toggleLabel; }
  const std::string& ThemeAnalyticName() const { return _themeAnalyticName; }
  std::chrono::system_clock::time_point GetEndDateTime() const { return _endDate.GetDateTime(); }

  bool IsOverByTime() const;
  bool IsPopUpHasBeenShownAtLeastOnce() const;
  void SaveAsShownAtLeastOnce() const;
};

}  // namespace App::Seasons
