#include "App/ContentDelivery/WorldsData.h"

#include <algorithm>
#include <tuple>

namespace App::ContentDelivery {
namespace {

// The same in every run and on every device: it is part of saved keys.
std::uint32_t HashOf(const std::string& text) {
  std::uint32_t hash = 2166136261;
  for (const char c : text) hash = (hash ^ std::uint8_t(c)) * 16777619;
  return hash;
}

std::uint32_t HashOf(const std::string& name, int version) {
  return std::uint32_t(version) + 23 * HashOf(name) + 8993;
}

}  // namespace

std::int32_t Level::GetHashCode() const { return std::int32_t(HashOf(name, version)); }

std::int32_t World::GetHashCode() const {
  std::vector<Level> sorted = levels;
  std::ranges::sort(sorted, {}, [](const Level& level) { return std::tie(level.name, level.version); });
  std::uint32_t hash = HashOf(name, version);
  for (const Level& level : sorted) hash = hash * 23 + std::uint32_t(level.GetHashCode());
  return std::int32_t(hash);
}

}  // namespace App::ContentDelivery
