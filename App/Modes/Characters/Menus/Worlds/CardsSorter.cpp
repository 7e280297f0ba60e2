#include "App/Modes/Characters/Menus/Worlds/CardsSorter.h"

#include <map>

#include "Core/Log.h"
#include "Core/LowerCase.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"

namespace App::Characters {
namespace {

using namespace Engine;
using ContentDelivery::World;
using Names = std::vector<std::string>;

constexpr const char* OrderKey = "SkinSelectionKey";
constexpr std::size_t PlaceOfLetters = 0, PlaceOfNumbers = 2;

Names NamesOf(const std::vector<World>& worlds) {
  Names names;
  for (const World& world : worlds) names.push_back(world.name);
  return names;
}

Names ReadOrder() {
  try {
    return FromJson<Names>(Preferences::Current().GetString(OrderKey));
  } catch (const Failure&) {
    return {};
  }
}

// A name that isn't in the list gets the place behind all others.
std::size_t PlaceIn(const Names& names, const std::string& name) {
  return std::size_t(std::ranges::find(names, name) - names.begin());
}

void SortBy(const Names& names, std::vector<World>& worlds) {
  std::multimap<std::size_t, World> sorted;  // worlds with the same place keep their order
  for (World& world : worlds) sorted.emplace(PlaceIn(names, world.name), std::move(world));
  worlds.clear();
  for (auto& [place, world] : sorted) worlds.push_back(std::move(world));
}

auto FindWorld(std::vector<World>& worlds, const std::string& name) {
  return std::ranges::find_if(worlds, [&](const World& world) { return LowerCase(world.name) == name; });
}

void MoveTo(std::size_t place, std::vector<World>& worlds, const std::string& name) {
  const auto found = FindWorld(worlds, name);
  const World world = *found;
  worlds.erase(found);
  worlds.insert(worlds.begin() + std::ptrdiff_t(std::min(place, worlds.size())), world);
}

}  // namespace

void CardsSorter::SortCardsData(Worlds& worlds, bool isOnline) const {
  isOnline ? CacheWorlds(worlds) : TryToRestoreWorldsOrder(worlds);
  SortNumbersAndLetters(worlds);
}

void CardsSorter::CacheWorlds(const Worlds& worlds) {
  Preferences::Current().SetString(OrderKey, ToJson(NamesOf(worlds)));
}

void CardsSorter::TryToRestoreWorldsOrder(Worlds& worlds) {
  if (!Preferences::Current().Has(OrderKey)) return;
  const Names cached = ReadOrder();
  if (cached.empty()) return Log::Info("CardsSorter: Cached json is empty");
  if (cached.size() != worlds.size()) return Log::Info("CardsSorter: Cached worlds count is different");
  if (!std::ranges::is_permutation(cached, NamesOf(worlds)))
    return Log::Info("CardsSorter: Current worlds has names that not cached");
  SortBy(cached, worlds);
  Log::Info("CardsSorter: Worlds sorted as cached");
}

void CardsSorter::SortNumbersAndLetters(Worlds& worlds) {
  if (FindWorld(worlds, "letters") == worlds.end() || FindWorld(worlds, "numbers") == worlds.end()) return;
  MoveTo(PlaceOfLetters, worlds, "letters");
  MoveTo(PlaceOfNumbers, worlds, "numbers");
}

void SortWorldsByChosenOrder(CardsSorter::Worlds& worlds, const Names& chosen) { SortBy(chosen, worlds); }

}  // namespace App::Characters
