#include "App/Menus/CardsGallery/CardProgressUpdatedStateChecker.h"

#include "Storage/Preferences.h"

namespace App::Menus {
namespace {

constexpr const char *Key = "last_modified_card_name", *ModeKey = "last_modified_card_mode";

Engine::Preferences& Saved() { return Engine::Preferences::Current(); }

}  // namespace

void CardProgressUpdatedStateChecker::SetProgressUpdated(const std::string& cardName) {
  Saved().SetString(Key, cardName);
  Saved().SetString(ModeKey, _gameKey);
}
void CardProgressUpdatedStateChecker::ClearState() {
  if (HasProgressUpdated()) Saved().Delete(Key);
}
bool CardProgressUpdatedStateChecker::HasProgressUpdated() const {
  return Saved().Has(Key) && Saved().GetString(ModeKey, _gameKey) == _gameKey;
}
bool CardProgressUpdatedStateChecker::IsCardProgressUpdated(const std::string& cardName) const {
  return HasProgressUpdated() && Saved().GetString(Key) == cardName;
}

}  // namespace App::Menus
