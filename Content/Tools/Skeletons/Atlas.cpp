#include "Skeletons/Atlas.h"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <stdexcept>
#include <tuple>

namespace {

constexpr int Columns = 8;
constexpr int Gap = 4;
constexpr int LargestPage = 4096;

using Parts = std::vector<const RigPart*>;

const SvgElement& FindElement(const SvgFile& svg, const std::string& id) {
  for (const SvgElement& element : svg.elements)
    if (element.Attribute("id") == id) return element;
  throw std::runtime_error(svg.path.string() + ": there is no part \"" + id + "\"");
}

std::string Visible(std::string element) {
  const std::size_t hidden = element.find("display=\"none\"");
  if (hidden < element.find('>')) element.erase(hidden, 14);
  return element;
}

std::string InheritedStyle(const SvgFile& svg) {
  std::string style;
  for (const auto& [name, value] : svg.root.attributes)
    if (name != "width" && name != "height" && name != "viewBox" && !name.starts_with("xmlns"))
      style += " " + name + "=\"" + value + "\"";
  return style;
}

// All parts of one picture, each alone in a cell as large as the picture.
std::string SheetOf(const SvgFile& svg, const Parts& parts, int cellWidth, int cellHeight) {
  std::ostringstream sheet;
  const int rows = (static_cast<int>(parts.size()) + Columns - 1) / Columns;
  sheet << "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" width=\""
        << cellWidth * Columns << "\" height=\"" << cellHeight * rows << "\">";
  for (const SvgElement& element : svg.elements)
    if (element.tag == "defs" || element.tag == "style") sheet << element.text;
  sheet << "<g" << InheritedStyle(svg) << ">";
  for (std::size_t i = 0; i < parts.size(); ++i) {
    const double scale = parts[i]->scale;
    sheet << "<svg x=\"" << cellWidth * (i % Columns) << "\" y=\"" << cellHeight * (i / Columns)
          << "\" width=\"" << cellWidth << "\" height=\"" << cellHeight << "\" viewBox=\"0 0 "
          << cellWidth / scale << " " << cellHeight / scale << "\">"
          << Visible(FindElement(svg, parts[i]->element).text) << "</svg>";
  }
  sheet << "</g></svg>";
  return sheet.str();
}

Region Trimmed(const Picture& cell, const RigPart& part) {
  int left = cell.width, right = -1, top = cell.height, bottom = -1;
  for (int y = 0; y < cell.height; ++y)
    for (int x = 0; x < cell.width; ++x)
      if (cell.At(x, y)[3]) {
        left = std::min(left, x), right = std::max(right, x);
        top = std::min(top, y), bottom = std::max(bottom, y);
      }
  if (right < 0)
    throw std::runtime_error(part.picture.string() + ": the part \"" + part.element +
                             "\" shows nothing inside the picture");
  left = std::max(0, left - 2), top = std::max(0, top - 2);
  right = std::min(cell.width - 1, right + 2), bottom = std::min(cell.height - 1, bottom + 2);
  Region region{.name = part.name, .picture = cell.Cut(left, top, right - left + 1, bottom - top + 1)};
  region.centreX = (left + right + 1) / 2.0;
  region.centreY = (top + bottom + 1) / 2.0;
  SpreadColourPastEdges(region.picture);
  return region;
}

void DrawSheet(const Parts& parts, const std::filesystem::path& scratch, Regions& regions) {
  const SvgFile svg = ReadSvg(parts.front()->picture);
  const int cellWidth = static_cast<int>(std::ceil(svg.Width() * parts.front()->scale));
  const int cellHeight = static_cast<int>(std::ceil(svg.Height() * parts.front()->scale));
  const std::filesystem::path sheetFile = scratch.string() + ".sheet.svg";
  WriteText(sheetFile, SheetOf(svg, parts, cellWidth, cellHeight));
  const Picture sheet = RenderSvg(sheetFile, scratch);
  std::filesystem::remove(sheetFile);
  for (int i = 0; i < static_cast<int>(parts.size()); ++i) {
    const Picture cell = sheet.Cut(i % Columns * cellWidth, i / Columns * cellHeight, cellWidth, cellHeight);
    regions[RegionKey(*parts[i])] = Trimmed(cell, *parts[i]);
  }
}

// Rows of falling height; false when the page is too small.
bool Place(const std::vector<Region*>& regions, int side) {
  int x = Gap, y = Gap, rowHeight = 0;
  for (Region* region : regions) {
    const Picture& picture = region->picture;
    if (picture.width + 2 * Gap > side) return false;
    if (x + picture.width + Gap > side) {
      x = Gap;
      y += rowHeight + Gap;
      rowHeight = 0;
    }
    if (y + picture.height + Gap > side) return false;
    region->x = x;
    region->y = y;
    x += picture.width + Gap;
    rowHeight = std::max(rowHeight, picture.height);
  }
  return true;
}

int PlaceOnSmallestPage(Regions& regions) {
  std::vector<Region*> order;
  for (auto& [key, region] : regions) order.push_back(&region);
  std::sort(order.begin(), order.end(), [](const Region* a, const Region* b) {
    return std::tie(b->picture.height, a->name) < std::tie(a->picture.height, b->name);
  });
  for (int side = 128; side <= LargestPage; side += 128)
    if (Place(order, side)) return side;
  throw std::runtime_error("the parts don't fit on a page of " + std::to_string(LargestPage) +
                           " pixels: make them smaller or fewer");
}

}  // namespace

std::string RegionKey(const RigPart& part) {
  return part.picture.string() + "#" + part.element + "@" + std::to_string(part.scale);
}

Regions DrawParts(const Rig& rig, const std::filesystem::path& scratch) {
  std::map<std::pair<std::filesystem::path, double>, Parts> sheets;
  Regions regions;
  for (const RigSlot& slot : rig.slots)
    for (const RigPart& part : slot.parts)
      if (!part.path && regions.emplace(RegionKey(part), Region{}).second)
        sheets[{part.picture, part.scale}].push_back(&part);
  for (const auto& [source, parts] : sheets) DrawSheet(parts, scratch, regions);
  return regions;
}

void WriteAtlas(Regions& regions, const std::filesystem::path& base) {
  const int side = PlaceOnSmallestPage(regions);
  Picture page(side, side);
  std::ostringstream atlas;
  atlas << base.filename().string() << ".png\nsize: " << side << "," << side
        << "\nformat: RGBA8888\nfilter: Linear,Linear\nrepeat: none\n";
  for (const auto& [key, region] : regions) {
    const Picture& picture = region.picture;
    page.Paste(picture, region.x, region.y);
    atlas << region.name << "\n  rotate: false\n  xy: " << region.x << ", " << region.y
          << "\n  size: " << picture.width << ", " << picture.height << "\n  orig: " << picture.width << ", "
          << picture.height << "\n  offset: 0, 0\n  index: -1\n";
  }
  WritePng(base.string() + ".png", page);
  WriteText(base.string() + ".atlas", atlas.str());
}
