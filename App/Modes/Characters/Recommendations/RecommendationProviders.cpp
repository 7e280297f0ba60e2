/*
 * Draws at random in two rounds: first at most one candidate from each world, then one of these
 * candidates, so that how many characters a world has doesn't weigh in the second draw. A
 * candidate that was never begun goes before those already begun. One provider passes just the
 * chosen character's world to this selection. The other passes its own list, which Initialize
 * fills and which gets shorter with each choice.
 */
#include "App/Modes/Characters/Recommendations/RecommendationProviders.h"

#include <algorithm>

namespace App::Characters {

using ContentDelivery::Character;
using ContentDelivery::World;

std::optional<RecommendedCardData> RecommendationProvider::SelectCharacter(const Worlds& worlds,
                                                                           const Condition& condition) {
  // The second try forgets, in this provider's memory, who was shown. The condition and the
  // avoided characters still hold, so it too can come back empty.
  if (const auto chosen = SelectOnce(worlds, condition)) return chosen;
  _shownCharacters.Clear();
  return SelectOnce(worlds, condition);
}

std::optional<RecommendedCardData> RecommendationProvider::SelectOnce(const Worlds& worlds,
                                                                      const Condition& condition) {
  Choices choices;
  for (const World& world : worlds) AddChoice(choices, world, condition);
  return Any(choices.fresh.empty() ? choices.begun : choices.fresh);
}

void RecommendationProvider::AddChoice(Choices& choices, const World& world, const Condition& condition) {
  std::vector<Character> fresh, begun;
  for (const Character& character : world.characters) {
    if (!MayOffer(character, condition)) continue;
    (IsBegun(world, character) ? begun : fresh).push_back(character);
  }
  // A world gives a begun character only if it has no fresh one. If world A has one fresh
  // character and world B three begun ones, fresh holds A's and begun one of B's, and SelectOnce
  // takes A's.
  if (const auto character = Any(fresh)) return choices.fresh.push_back({world, *character});
  if (const auto character = Any(begun)) choices.begun.push_back({world, *character});
}

bool RecommendationProvider::MayOffer(const Character& character, const Condition& condition) const {
  const bool isAvoided = std::ranges::find(_avoided, character) != _avoided.end();
  return !isAvoided && !_shownCharacters.IsShown(character) && (!condition || condition(character));
}

bool RecommendationProvider::IsBegun(const World& world, const Character& character) const {
  // Saved data whose step is still 0 doesn't count as begun.
  return _tracingProgress.HasData(world.name, character.name) &&
         _tracingProgress.LoadStep(world.name, character.name) != 0;
}

std::optional<RecommendedCardData> CurrentWorldCardProvider::TryGetCardData() {
  const Worlds& worlds = _worldDataService.lastCachedWorldData.Value().worlds;
  const auto current = std::ranges::find(worlds, _chosenCharacter.worldName, &World::name);
  if (current == worlds.end()) return std::nullopt;
  return SelectCharacter(
      {*current}, [this](const Character& character) { return character.name != _chosenCharacter.name; });
}

void OtherWorldCardProvider::Initialize() {
  // A copy, since TryGetCardData takes worlds out of it.
  _otherWorlds = _worldDataService.lastCachedWorldData.Value().worlds;
  std::erase_if(_otherWorlds,
                [this](const World& world) { return world.name == _chosenCharacter.worldName; });
}

std::optional<RecommendedCardData> OtherWorldCardProvider::TryGetCardData() {
  const auto chosen = SelectCharacter(_otherWorlds);
  // The world goes as soon as it is chosen, even if its card can't be filled afterwards.
  if (chosen) std::erase(_otherWorlds, chosen->world);
  return chosen;
}

}  // namespace App::Characters
