#include "App/ContentDelivery/WorldsData.h"

#include <map>

#include "App/ContentDelivery/Fetching/Bounds.h"
#include "App/ContentDelivery/TextHash.h"
#include "Core/ColorText.h"
#include "Core/Log.h"
#include "Storage/SafeName.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

constexpr float SmallestBrush = 10, LargestBrush = 10000;

// A world's colours are opaque: what follows their six digits is dropped.
std::string CheckedColor(const std::string& text) {
  const std::string opaque = text.substr(0, text.starts_with('#') ? 7 : 6);
  return TryReadColor(opaque) ? opaque : World().frameColor;
}

std::uint32_t HashOf(const std::string& name, int version) {
  return 8993 + 23 * std::uint32_t(texthash(name)) + std::uint32_t(version);
}

template <class T>
void DropUnsafeNames(std::vector<T>& list) {
  std::erase_if(list, [](const T& one) {
    if (IsSafeName(one.name)) return false;
    Log::Warning("left out of the catalogue, for its name: \"" + one.name + "\"");
    return true;
  });
}

void Mend(World& world) {
  DropUnsafeNames(world.characters);
  for (std::string* color : {&world.frameColor, &world.shadowColor, &world.titleColor})
    *color = CheckedColor(*color);
  if (!(world.brushSize >= SmallestBrush && world.brushSize <= LargestBrush))
    world.brushSize = World().brushSize;
}

std::size_t CountCharacters(const WorldsData& data) {
  std::size_t count = 0;
  for (const World& world : data.worlds) count += world.characters.size();
  return count;
}

}  // namespace

std::int32_t Character::GetHashCode() const { return std::int32_t(HashOf(name, version)); }

std::int32_t World::GetHashCode() const {
  std::multimap<std::string, std::int32_t> sorted;  // equal names in their order
  for (const Character& character : characters) sorted.emplace(character.name, character.GetHashCode());
  std::uint32_t hash = HashOf(name, version);
  for (const auto& [character, characterHash] : sorted) hash = hash * 23 + std::uint32_t(characterHash);
  return std::int32_t(hash);
}

WorldsData Checked(WorldsData data) {
  Bounds::Check(data.worlds.size(), Bounds::Entries, "worlds");
  Bounds::Check(CountCharacters(data), Bounds::Characters, "levels");
  DropUnsafeNames(data.worlds);
  for (World& world : data.worlds) Mend(world);
  if (CountCharacters(data) == 0) throw Failure("no world has a level");
  return data;
}

}  // namespace App::ContentDelivery
