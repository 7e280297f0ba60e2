#include "App/Shell/FirstLaunchInfoService.h"

#include "Storage/Preferences.h"

namespace App::Shell {
namespace {

constexpr const char* Key = "FirstLaunch";

}  // namespace

bool FirstLaunchInfoService::CurrentSessionIsFirstLaunch() const {
  return !Engine::Preferences::Current().Has(Key);
}

void FirstLaunchInfoService::SaveFirstLaunch() { Engine::Preferences::Current().SetInt(Key, 1); }

}  // namespace App::Shell
