#pragma once

namespace App::Shell {

// Whether menus wear their festive skin: the stored choice, read once a run.
struct ThematicMode {
  static constexpr int s_noChoiceSelected = -1, s_themeDeclined = 0, s_themeEnabled = 1;

  static bool IsThematicModeEnabled() { return GetCachedChoice() == s_themeEnabled; }
  static bool HasChoice() { return GetCachedChoice() != s_noChoiceSelected; }
  static int GetCachedChoice();

  static void SaveChoice(bool enabled);
  static void EnableThematicMode() { SaveChoice(true); }
  static void DisableThematicMode() { SaveChoice(false); }
  static void DeleteChoice();
};

}  // namespace App::Shell
