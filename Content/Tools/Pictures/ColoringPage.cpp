#include "Pictures/ColoringPage.h"

#include <algorithm>

#include "Pictures/Inking.h"
#include "Pictures/Layers.h"
#include "Pictures/Regions.h"
#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;

constexpr int IconScale = 3;

std::string LineArt(const PictureSource& picture, const std::string& paper) {
  std::string drawing = "<rect width=\"100%\" height=\"100%\" fill=\"" + paper + "\"/>";
  for (const PicturePart& part : picture.parts) {
    if (part.hidden) continue;
    if (part.IsShape()) drawing += Filled(part, paper) + Outlined(part, Ink, PageLine);
    drawing += Details(part, true);
  }
  return drawing;
}

}  // namespace

Picture DrawLines(const PictureSource& picture, const std::filesystem::path& scratch) {
  return LinesOf(Render(picture, LineArt(picture, "#FFFFFF"), scratch),
                 Render(picture, LineArt(picture, "#000000"), scratch));
}

Picture PageIcon(const Picture& lines) {
  Picture icon(lines.width / IconScale, lines.height / IconScale);
  constexpr int Pixels = IconScale * IconScale;
  for (int y = 0; y < icon.height; ++y)
    for (int x = 0; x < icon.width; ++x)
      for (std::size_t channel = 0; channel < 3; ++channel) {
        int sum = 0;
        for (int i = 0; i < Pixels; ++i) {
          const Picture::Pixel& pixel =
              lines.At(x * IconScale + i % IconScale, y * IconScale + i / IconScale);
          sum += (pixel[channel] * pixel[3] + 255 * (255 - pixel[3])) / 255;
        }
        icon.At(x, y)[channel] = static_cast<std::uint8_t>(sum / Pixels);
        icon.At(x, y)[3] = 255;
      }
  return icon;
}

void PackColoringPage(const PictureSource& picture, const std::filesystem::path& folder,
                      const std::filesystem::path& icon) {
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  std::filesystem::create_directories(icon.parent_path());
  const std::filesystem::path scratch = folder / "scratch.png";
  Json page = {{"size", {picture.width, picture.height}}, {"parts", Json::array()}};
  const Picture lines = DrawLines(picture, scratch);
  for (const PageRegion& region : FindRegions(picture, scratch)) {
    page["parts"].push_back(
        WriteLayer(Covering(region.pixels, lines.width, lines.height), region.name, folder));
  }
  page["parts"].push_back(WriteLayer(lines, "lines", folder));
  WritePng(icon, PageIcon(lines));
  WriteText(folder / "page.json", page.dump());
}
