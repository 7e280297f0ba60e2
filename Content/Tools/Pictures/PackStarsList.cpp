// PackStarsList <out.json> <World/Name.json>...
// The list of the characters that can be laid with stars, as their pictures name them: "category/name".
#include <algorithm>
#include <cstdio>
#include <map>
#include <nlohmann/json.hpp>

#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;
using Path = std::filesystem::path;

Json ListOf(const std::vector<Path>& pictures) {
  std::map<std::string, Json> characters;
  for (const Path& picture : pictures) {
    const Json uses = Json::parse(ReadText(picture));
    if (!uses.contains("stars")) continue;
    const Path name = uses["stars"].at("name").get<std::string>();
    characters[name.parent_path()].push_back(
        {{"name", name.filename()}, {"version", uses.value("version", 1)}});
  }
  Json categories = Json::array();
  for (const auto& [category, list] : characters)
    categories.push_back({{"name", category}, {"version", 1}, {"characters", list}});
  return {{"categories", categories}};
}

}  // namespace

int main(int count, char** arguments) try {
  if (count < 2) {
    std::fprintf(stderr, "usage: PackStarsList <out.json> <World/Name.json>...\n");
    return 2;
  }
  WriteText(arguments[1], ListOf({arguments + 2, arguments + count}).dump(1));
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s: %s\n", arguments[1], error.what());
  return 1;
}
