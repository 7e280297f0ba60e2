#include "App/ContentDelivery/WorldsData.h"

#include <map>

#include "App/ContentDelivery/TextHash.h"
#include "Core/Log.h"
#include "Storage/SafeName.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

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

}  // namespace

std::int32_t Level::GetHashCode() const { return std::int32_t(HashOf(name, version)); }

std::int32_t World::GetHashCode() const {
  std::multimap<std::string, std::int32_t> sorted;  // equal names in their order
  for (const Level& level : levels) sorted.emplace(level.name, level.GetHashCode());
  std::uint32_t hash = HashOf(name, version);
  for (const auto& [level, levelHash] : sorted) hash = hash * 23 + std::uint32_t(levelHash);
  return std::int32_t(hash);
}

Data WithSafeNames(Data data) {
  DropUnsafeNames(data.worlds);
  for (World& world : data.worlds) DropUnsafeNames(world.levels);
  return data;
}

}  // namespace App::ContentDelivery
