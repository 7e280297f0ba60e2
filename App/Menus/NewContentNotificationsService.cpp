#include "App/Menus/NewContentNotificationsService.h"

#include "Storage/Preferences.h"

namespace App::Menus {
namespace {

std::string KeyOf(std::int32_t hash) { return "Version_" + std::to_string(hash); }

}  // namespace

bool NewContentNotificationsService::IsNew(std::int32_t hash) const {
  return hash != 0 && !Engine::Preferences::Current().Has(KeyOf(hash));
}

void NewContentNotificationsService::Save(std::int32_t hash) {
  Engine::Preferences::Current().SetInt(KeyOf(hash), hash);
}

}  // namespace App::Menus
