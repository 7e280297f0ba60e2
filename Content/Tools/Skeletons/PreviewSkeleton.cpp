// PreviewSkeleton <folder/Name> <animation> <out.png> [frames] [scale]
// Draws a packed skeleton's animation as a strip of frames, from left to right, eight in a row.
#include <cstdio>
#include <nlohmann/json.hpp>

#include "Skeletons/Preview.h"
#include "Svg.h"

int main(int count, char** arguments) try {
  if (count < 4) {
    std::fprintf(stderr, "usage: PreviewSkeleton <folder/Name> <animation> <out.png> [frames] [scale]\n");
    return 2;
  }
  const std::string base = arguments[1];
  const auto json = nlohmann::ordered_json::parse(ReadText(base + ".json"));
  WritePng(arguments[3], Strip(json, ReadRegions(base), arguments[2], count > 4 ? std::stoi(arguments[4]) : 8,
                               count > 5 ? std::stod(arguments[5]) : 0.5));
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
