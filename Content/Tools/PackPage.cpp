// PackPage <page.svg> <output folder> <icon.png>
// A picture to colour: each of its named parts becomes a PNG of its own, and "page.json" tells their drawing
// order and places: {"size": [w, h], "parts": [{"name", "x", "y"}]}, centres from the page's middle, y up.
// The icon is the whole page at a third of its size.
#include <cstdio>
#include <nlohmann/json.hpp>

#include "Drawing.h"

namespace {

using Json = nlohmann::ordered_json;

void Pack(const std::filesystem::path& file, const std::filesystem::path& folder) {
  const SvgFile svg = Ungrouped(ReadSvg(file));
  std::vector<std::string> names;
  for (const SvgElement& element : svg.elements)
    if (!element.Attribute("id").empty()) names.push_back(element.Attribute("id"));
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  Json page = {{"size", {svg.Width(), svg.Height()}}, {"parts", Json::array()}};
  for (const Drawn& drawn : DrawElements(svg, names, 1, folder / "page.png")) {
    WritePng(folder / (drawn.element + ".png"), drawn.picture);
    page["parts"].push_back({{"name", drawn.element},
                             {"x", drawn.centreX - svg.Width() / 2},
                             {"y", svg.Height() / 2 - drawn.centreY}});
  }
  std::filesystem::remove(folder / "page.png");
  WriteText(folder / "page.json", page.dump());
}

// Straight averages are right here: a page has no holes.
Picture Smaller(const Picture& picture, int times) {
  Picture small(picture.width / times, picture.height / times);
  for (int y = 0; y < small.height; ++y)
    for (int x = 0; x < small.width; ++x)
      for (std::size_t channel = 0; channel < 4; ++channel) {
        int sum = 0;
        for (int i = 0; i < times * times; ++i)
          sum += picture.At(x * times + i % times, y * times + i / times)[channel];
        small.At(x, y)[channel] = static_cast<std::uint8_t>(sum / (times * times));
      }
  return small;
}

void PackIcon(const std::filesystem::path& file, const std::filesystem::path& icon) {
  std::filesystem::create_directories(icon.parent_path());
  WritePng(icon, Smaller(RenderSvg(file, icon), 3));
}

}  // namespace

int main(int count, char** arguments) try {
  if (count != 4) {
    std::fprintf(stderr, "usage: PackPage <page.svg> <output folder> <icon.png>\n");
    return 2;
  }
  Pack(arguments[1], arguments[2]);
  PackIcon(arguments[1], arguments[3]);
  return 0;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s: %s\n", arguments[1], error.what());
  return 1;
}
