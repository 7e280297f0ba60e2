/*
 * Keeps the list of levels as JSON under one preferences key; changes stay in memory until
 * SaveShowedLevels writes the whole list.
 */
#include "App/Modes/PageDrawing/Recommendations/ShownRecommendations.h"

#include <algorithm>

#include "Core/Log.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"

namespace App::PageDrawing {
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
    // The next save overwrites Key, so the unreadable text is kept under a second key. The list
    // itself starts empty.
    saved.SetString(UnreadableKey, saved.GetString(Key));
  }
}

bool ShownRecommendationsStorage::IsLevelShowed(const ContentDelivery::Level& level) const {
  return std::ranges::find(_showed.ShowedLevels, level) != _showed.ShowedLevels.end();
}

void ShownRecommendationsStorage::RegistryShowedLevel(const ContentDelivery::Level& level) {
  // A level that is registered twice is held once.
  if (!IsLevelShowed(level)) _showed.ShowedLevels.push_back(level);
}

void ShownRecommendationsStorage::SaveShowedLevels() const {
  // Describe isn't const, so it can't run on _showed in this const method; it needs a copy.
  ShownRecommendationSaveData data = _showed;
  Preferences::Current().SetString(Key, ToJson(data));
}

}  // namespace App::PageDrawing
