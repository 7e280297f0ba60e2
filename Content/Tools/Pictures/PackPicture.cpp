// PackPicture <World/Name.svg> <pack folder> <stamp file> [sound...]
// Makes all that the picture is used for, as told by its .json:
//   "coloring"   a page to colour, Coloring/<Name>/, and the sprite "Coloring/<Name>"
//   "character"  the bundles of a level, Bundles/prod/android/<World>/<Name>/, with the sounds in it
#include <cstdio>

#include "Pictures/Character.h"
#include "Pictures/ColoringPage.h"
#include "Pictures/Inking.h"
#include "Storage/Files.h"
#include "Storage/Zip.h"
#include "Svg.h"

namespace {

using Path = std::filesystem::path;

void PackBundle(const Path& bundle, const std::vector<Path>& files) {
  std::filesystem::create_directories(bundle.parent_path());
  Engine::Files::Write(bundle, Engine::PackFiles(files));
}

void AddCharacter(const PictureSource& picture, const Path& base, std::vector<Path>& files) {
  PackCharacter(picture, base);
  for (const char* ending : {".json", ".atlas", ".png"}) files.push_back(base.string() + ending);
}

void PackLevel(const PictureSource& picture, const Path& folder, std::vector<Path> files) {
  const Path scratch = folder / "scratch";
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(scratch);
  AddCharacter(picture, scratch / "spine", files);
  const std::string joining = picture.uses["character"].value("friend", "");
  if (!joining.empty())
    AddCharacter(ReadPicture(picture.file.parent_path() / (joining + ".svg")), scratch / "spine-final",
                 files);
  PackBundle(folder / (picture.name + ".bundle"), files);
  WritePng(scratch / "icon.png", DrawIcon(picture, scratch / "drawing.png"));
  PackBundle(folder / (picture.name + "_icon.bundle"), {scratch / "icon.png"});
  std::filesystem::remove_all(scratch);
}

void Pack(const PictureSource& picture, const Path& pack, const std::vector<Path>& sounds) {
  if (picture.uses.contains("coloring"))
    PackColoringPage(picture, pack / "Coloring" / picture.name,
                     pack / "Sprites/Coloring" / (picture.name + ".png"));
  if (picture.uses.contains("character") && picture.uses["character"].contains("steps"))
    PackLevel(picture, pack / "Bundles/prod/android" / picture.world / picture.name, sounds);
}

}  // namespace

int main(int count, char** arguments) try {
  if (count < 4) {
    std::fprintf(stderr, "usage: PackPicture <World/Name.svg> <pack folder> <stamp file> [sound...]\n");
    return 2;
  }
  Pack(ReadPicture(arguments[1]), arguments[2], {arguments + 4, arguments + count});
  WriteText(arguments[3], "");
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s: %s\n", arguments[1], error.what());
  return 1;
}
