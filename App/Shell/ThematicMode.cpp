#include "App/Shell/ThematicMode.h"

#include <optional>

#include "Core/Log.h"
#include "Core/Run.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::Shell {
namespace {

using namespace Toolkit;

struct Cache {
  std::optional<int> choice;
};

std::optional<int>& Cached() { return Engine::OfRun<Cache>().choice; }

void Store(int choice) {
  AppSavedPrefs::SetInt(AppSection::Core, AppStorageKey::ThematicMode, choice);
  Cached() = choice;
}

}  // namespace

int ThematicMode::GetCachedChoice() {
  if (!Cached())
    Cached() = AppSavedPrefs::GetInt(AppSection::Core, AppStorageKey::ThematicMode, s_noChoiceSelected);
  return *Cached();
}

void ThematicMode::SaveChoice(bool enabled) {
  const int choice = enabled ? s_themeEnabled : s_themeDeclined;
  if (Cached() != choice) Store(choice);
}

void ThematicMode::DeleteChoice() {
  Engine::Log::Info("ThemeChecker: the choice is deleted");
  if (Cached() == s_noChoiceSelected) return;
  Store(s_noChoiceSelected);
  Engine::Log::Info("ThemeChecker: s_cachedChoice = " + std::to_string(s_noChoiceSelected));
}

}  // namespace App::Shell
