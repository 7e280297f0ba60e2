#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace App::ContentDelivery {

// The catalogue of worlds, each with its pictures. The hash of a piece of content is another one as soon as
// its name or version is.
struct Level {
  std::string name;
  int version = 0;

  std::int32_t GetHashCode() const;
  bool operator==(const Level&) const = default;
};

struct World {
  std::string name;
  int version = 0;
  std::vector<Level> levels;

  std::int32_t GetHashCode() const;  // whatever the order of its levels
};

struct Data {
  std::vector<World> worlds;
};

}  // namespace App::ContentDelivery
