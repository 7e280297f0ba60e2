#include "Pictures/ColoringPage.h"

#include <algorithm>

#include "Pictures/Inking.h"
#include "Pictures/Regions.h"
#include "Svg.h"

namespace {

using Json = nlohmann::ordered_json;

constexpr Picture::Pixel Clear = {255, 255, 255, 0};
constexpr Picture::Pixel White = {255, 255, 255, 255};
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

// Cuts off what is see-through around a part, and tells the page where it lies.
void WritePart(const Picture& whole, const std::string& name, const std::filesystem::path& folder,
               Json& page) {
  int left = whole.width, right = 0, top = whole.height, bottom = 0;
  for (int y = 0; y < whole.height; ++y)
    for (int x = 0; x < whole.width; ++x)
      if (whole.At(x, y)[3]) {
        left = std::min(left, x), right = std::max(right, x + 1);
        top = std::min(top, y), bottom = std::max(bottom, y + 1);
      }
  Picture part = whole.Cut(left, top, right - left, bottom - top).WithBorder(1);
  SpreadColourPastEdges(part);
  WritePng(folder / (name + ".png"), part);
  page["parts"].push_back({{"name", name},
                           {"x", (left + right - whole.width) / 2.0},
                           {"y", (whole.height - top - bottom) / 2.0}});
}

Picture Icon(const Picture& lines) {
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

}  // namespace

// On white and on black paper: where both are alike, the lines cover it.
Picture DrawLines(const PictureSource& picture, const std::filesystem::path& scratch) {
  const Picture light = Render(picture, LineArt(picture, "#FFFFFF"), scratch);
  Picture lines = Render(picture, LineArt(picture, "#000000"), scratch);
  for (std::size_t i = 0; i < lines.pixels.size(); ++i) {
    Picture::Pixel& pixel = lines.pixels[i];
    const int cover = 255 - (light.pixels[i][1] - pixel[1]);
    for (std::size_t channel = 0; channel < 3; ++channel)
      pixel[channel] = static_cast<std::uint8_t>(cover ? std::min(255, pixel[channel] * 255 / cover) : 255);
    pixel[3] = static_cast<std::uint8_t>(cover);
  }
  return lines;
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
    Picture shape(lines.width, lines.height);
    std::fill(shape.pixels.begin(), shape.pixels.end(), Clear);
    for (const int pixel : region.pixels) shape.pixels[pixel] = White;
    WritePart(shape, region.name, folder, page);
  }
  WritePart(lines, "lines", folder, page);
  WritePng(icon, Icon(lines));
  WriteText(folder / "page.json", page.dump());
}
