#include "App/ContentDelivery/WorldsData.h"

#include <map>

#include "Core/Log.h"
#include "Storage/SafeName.h"
#include "Text/Utf8.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

std::u16string ToUtf16(const std::string& text) {
  std::u16string units;
  for (const char32_t c : FromUtf8(text)) {
    if (c > 0xFFFF) units += char16_t(0xD800 + ((c - 0x10000) >> 10));
    units += char16_t(c > 0xFFFF ? 0xDC00 + (c & 0x3FF) : c);
  }
  return units;
}

// The same in every run and on every device: it is part of saved keys.
std::uint32_t HashOf(const std::string& text) {
  std::uint32_t hashes[] = {5381, 5381};
  std::size_t i = 0;
  for (const char16_t unit : ToUtf16(text)) {
    std::uint32_t& hash = hashes[i++ % 2];
    hash = (hash * 33) ^ unit;
  }
  return hashes[0] + hashes[1] * 1566083941;
}

std::uint32_t HashOf(const std::string& name, int version) {
  return 8993 + 23 * HashOf(name) + std::uint32_t(version);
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
