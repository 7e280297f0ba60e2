#include "Pictures/ColoringPage.h"

#include <algorithm>

#include "Pictures/Inking.h"
#include "Pictures/Layers.h"
#include "Pictures/Regions.h"
#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;

std::string LineArt(const PictureSource& picture, const std::string& paper, Marks marks) {
  std::string drawing = "<rect width=\"100%\" height=\"100%\" fill=\"" + paper + "\"/>";
  for (const PicturePart& part : picture.parts) {
    if (part.hidden) continue;
    if (part.IsShape()) drawing += Filled(part, paper) + Outlined(part, Ink, PageLine);
    drawing += Details(part, marks == Marks::InkOnly);
  }
  return drawing;
}

}  // namespace

Picture DrawLines(const PictureSource& picture, Marks marks) {
  return LinesOf(Render(picture, LineArt(picture, "#FFFFFF", marks)),
                 Render(picture, LineArt(picture, "#000000", marks)));
}

void PackColoringPage(const PictureSource& picture, const std::filesystem::path& folder) {
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  Json page = {{"size", {picture.width, picture.height}}, {"parts", Json::array()}};
  const Picture lines = DrawLines(picture);
  for (const PageRegion& region : FindRegions(picture)) {
    page["parts"].push_back(
        WriteLayer(Covering(region.pixels, lines.width, lines.height), region.name, folder));
  }
  page["parts"].push_back(WriteLayer(lines, "lines", folder));
  WriteText(folder / "page.json", page.dump());
}
