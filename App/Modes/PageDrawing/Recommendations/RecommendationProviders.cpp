/*
 * Picks the characters to recommend, from the current world or from the others. Both providers
 * pass their worlds to SelectLevel, which draws one level a world and then one of those.
 */
#include "App/Modes/PageDrawing/Recommendations/RecommendationProviders.h"

#include <algorithm>

namespace App::PageDrawing {

using ContentDelivery::Level;
using ContentDelivery::World;

// Forgets what was shown only when nothing is left, then tries once more. That can still give
// nothing, if every level is avoided or refused by the condition.
std::optional<RecommendedCardData> RecommendationProvider::SelectLevel(const Worlds& worlds,
                                                                       const Condition& condition) {
  if (const auto chosen = SelectOnce(worlds, condition)) return chosen;
  _showedLevelsStorage.ResetShowedLevels();
  return SelectOnce(worlds, condition);
}

std::optional<RecommendedCardData> RecommendationProvider::SelectOnce(const Worlds& worlds,
                                                                      const Condition& condition) {
  Choices choices;
  for (const World& world : worlds) AddChoice(choices, world, condition);
  return Any(choices.fresh.empty() ? choices.begun : choices.fresh);
}

// A world adds at most one level, a begun one only if it has no fresh one. So worlds of 2 and 20
// fresh levels have the same chance.
void RecommendationProvider::AddChoice(Choices& choices, const World& world, const Condition& condition) {
  std::vector<Level> fresh, begun;
  for (const Level& level : world.levels) {
    if (!MayOffer(level, condition)) continue;
    (IsBegun(world, level) ? begun : fresh).push_back(level);
  }
  if (const auto level = Any(fresh)) return choices.fresh.push_back({world, *level});
  if (const auto level = Any(begun)) choices.begun.push_back({world, *level});
}

bool RecommendationProvider::MayOffer(const Level& level, const Condition& condition) const {
  const bool isAvoided = std::ranges::find(_avoided, level) != _avoided.end();
  return !isAvoided && !_showedLevelsStorage.IsLevelShowed(level) && (!condition || condition(level));
}

// Saved data at step 0 still counts as not begun.
bool RecommendationProvider::IsBegun(const World& world, const Level& level) const {
  return _drawingProgressService.HasData(world.name, level.name) &&
         _drawingProgressService.LoadDrawingProgressStep(world.name, level.name) != 0;
}

// Empty when the current pack isn't among the cached worlds; the level being drawn is never
// offered.
std::optional<RecommendedCardData> CurrentWorldCardProvider::TryGetCardData() {
  const Worlds& worlds = _worldDataService.LastCachedWorldData.Value().worlds;
  const auto current = std::ranges::find(worlds, _drawingContentService.CurrentPack, &World::name);
  if (current == worlds.end()) return std::nullopt;
  return SelectLevel(
      {*current}, [this](const Level& level) { return level.name != _drawingContentService.CurrentLevel; });
}

// Has to run before the first card is asked for. It works on a copy, as TryGetCardData takes
// worlds out.
void OtherWorldCardProvider::Initialize() {
  _otherWorlds = _worldDataService.LastCachedWorldData.Value().worlds;
  std::erase_if(_otherWorlds,
                [this](const World& world) { return world.name == _drawingContentService.CurrentPack; });
}

std::optional<RecommendedCardData> OtherWorldCardProvider::TryGetCardData() {
  const auto chosen = SelectLevel(_otherWorlds);
  // The next card comes from a different world. When all are used up, there is none.
  if (chosen) std::erase(_otherWorlds, chosen->World);
  return chosen;
}

}  // namespace App::PageDrawing
