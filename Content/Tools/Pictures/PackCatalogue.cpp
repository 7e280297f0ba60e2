// PackCatalogue <Worlds.json> <out.json> <World/Name.json>...
// The catalogue of what the app brings along: the worlds that have pictures to draw, in their order.
#include <algorithm>
#include <cstdio>
#include <nlohmann/json.hpp>

#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;
using Path = std::filesystem::path;

Json LevelsOf(const std::string& world, const std::vector<Path>& pictures) {
  Json levels = Json::array();
  for (const Path& picture : pictures) {
    if (picture.parent_path().filename() != world) continue;
    const Json uses = Json::parse(ReadText(picture));
    if (uses.contains("character") && uses["character"].contains("steps"))
      levels.push_back({{"name", picture.stem()}, {"version", uses.value("version", 1)}});
  }
  return levels;
}

}  // namespace

int main(int count, char** arguments) try {
  if (count < 3) {
    std::fprintf(stderr, "usage: PackCatalogue <Worlds.json> <out.json> <World/Name.json>...\n");
    return 2;
  }
  std::vector<Path> pictures(arguments + 3, arguments + count);
  std::sort(pictures.begin(), pictures.end());
  Json worlds = Json::array();
  for (Json world : Json::parse(ReadText(arguments[1]))) {
    world["version"] = world.value("version", 1);
    world["levels"] = LevelsOf(world.at("name"), pictures);
    if (!world["levels"].empty()) worlds.push_back(world);
  }
  WriteText(arguments[2], Json{{"worlds", worlds}}.dump(1));
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s: %s\n", arguments[1], error.what());
  return 1;
}
