/*
 * Keeps the list of played characters as JSON in the preferences. The constructor reads it, Add
 * and Clear change just the copy in memory, and Save replaces the saved text with that copy.
 */
#include "App/Modes/Characters/Recommendations/ShownRecommendations.h"

#include <algorithm>

#include "Core/Log.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"

namespace App::Characters {
namespace {

using namespace Engine;

constexpr const char* Key = "showedRecommendations";
constexpr const char* UnreadableKey = "showedRecommendations_unreadable";

}  // namespace

ShownRecommendationsStorage::ShownRecommendationsStorage() {
  Preferences& saved = Preferences::Current();
  if (!saved.Has(Key)) return;
  try {
    _showed = FromJson<ShownRecommendationSaveData>(saved.GetString(Key));
  } catch (const Failure& failure) {
    Log::Warning(std::string("What was recommended can't be read: ") + failure.what());
    // The list starts empty now, and the next Save overwrites Key, so the unreadable text is kept
    // under another one.
    saved.SetString(UnreadableKey, saved.GetString(Key));
  }
}

bool ShownRecommendationsStorage::IsShown(const ContentDelivery::Character& character) const {
  return std::ranges::find(_showed.shownCharacters, character) != _showed.shownCharacters.end();
}

void ShownRecommendationsStorage::Add(const ContentDelivery::Character& character) {
  if (!IsShown(character)) _showed.shownCharacters.push_back(character);
}

void ShownRecommendationsStorage::Save() const {
  // Describe isn't const but Save is, hence a copy to write from.
  ShownRecommendationSaveData data = _showed;
  Preferences::Current().SetString(Key, ToJson(data));
}

}  // namespace App::Characters
