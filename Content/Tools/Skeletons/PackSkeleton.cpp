// PackSkeleton <folder of skeletons> <Name> <output folder>
//
// 1. Read the picture with its named parts and the rig, with the characters that play in it (Rig).
// 2. Draw each part alone and place all on one page (Atlas).
// 3. Describe bones, parts and animations as the engine reads them (SkeletonFile).
// 4. Let loose parts trail behind what they hang on (Trailing), and write the file.
// A file <Name>.d names all files read, so that the build knows when to do it again.
#include <cstdio>
#include <nlohmann/json.hpp>

#include "Skeletons/SkeletonFile.h"
#include "Skeletons/Trailing.h"

namespace {

void WriteFilesRead(const Rig& rig, const std::filesystem::path& base) {
  std::string text = base.string() + ".json:";
  for (const std::filesystem::path& file : rig.files) text += " " + file.string();
  WriteText(base.string() + ".d", text + "\n");
}

void Pack(const std::filesystem::path& sources, const std::string& name,
          const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder);
  const std::filesystem::path base = folder / name;
  const Rig rig = ReadRig(sources, name);
  Regions regions = DrawParts(rig);
  WriteAtlas(regions, base);
  nlohmann::ordered_json json = SkeletonJson(rig, regions);
  AddTrailing(json, rig);
  WriteFilesRead(rig, base);
  WriteText(base.string() + ".json", json.dump());
}

}  // namespace

int main(int count, char** arguments) try {
  if (count != 4) {
    std::fprintf(stderr, "usage: PackSkeleton <folder of skeletons> <Name> <output folder>\n");
    return 2;
  }
  Pack(arguments[1], arguments[2], arguments[3]);
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
