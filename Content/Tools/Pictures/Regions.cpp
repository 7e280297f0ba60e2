#include "Pictures/Regions.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <stdexcept>
#include <tuple>

#include "Pictures/Inking.h"

namespace {

constexpr double SmallestReach = 22;  // pixels: a finger's tip on a tablet
constexpr int LabelStep = 3;          // far enough apart to be told after rounding

using Labels = std::vector<int>;  // for each pixel the number of its shape, from 1

std::string LabelColour(int number) {
  char text[8];
  std::snprintf(text, sizeof text, "#%06X", number * LabelStep);
  return text;
}

Labels DrawLabels(const PictureSource& picture, const std::filesystem::path& scratch) {
  std::string drawing =
      "<rect width=\"100%\" height=\"100%\" fill=\"#000000\"/><g shape-rendering=\"crispEdges\">";
  int number = 0;
  for (const PicturePart& part : picture.parts) {
    ++number;
    if (part.IsShape()) drawing += Filled(part, LabelColour(number));
  }
  const Picture drawn = Render(picture, drawing + "</g>", scratch);
  Labels labels;
  for (const Picture::Pixel& pixel : drawn.pixels)
    labels.push_back(((pixel[0] << 16) + (pixel[1] << 8) + pixel[2]) / LabelStep);
  return labels;
}

// Roughly how far each pixel is from another label, in thirds of a pixel.
std::vector<int> Depths(const Labels& labels, int width, int height) {
  std::vector<int> depths(labels.size(), std::numeric_limits<int>::max() / 2);
  auto look = [&](int x, int y, int dx, int dy, int cost) {
    const int at = y * width + x;
    if (x + dx < 0 || x + dx >= width || y + dy < 0 || y + dy >= height) return;
    const int beside = at + dy * width + dx;
    depths[at] = std::min(depths[at], labels[beside] == labels[at] ? depths[beside] + cost : cost);
  };
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      look(x, y, -1, 0, 3), look(x, y, 0, -1, 3), look(x, y, -1, -1, 4), look(x, y, 1, -1, 4);
  for (int y = height - 1; y >= 0; --y)
    for (int x = width - 1; x >= 0; --x)
      look(x, y, 1, 0, 3), look(x, y, 0, 1, 3), look(x, y, 1, 1, 4), look(x, y, -1, 1, 4);
  return depths;
}

// The pixels of one label that hang together with the first one. Takes them out of the labels.
std::vector<int> TakePiece(Labels& labels, int first, int width) {
  const int label = labels[first];
  std::vector<int> piece = {first};
  labels[first] = -1;
  for (std::size_t i = 0; i < piece.size(); ++i) {
    const int at = piece[i], x = at % width;
    for (const int beside : {x > 0 ? at - 1 : -1, x + 1 < width ? at + 1 : -1, at - width, at + width})
      if (beside >= 0 && beside < static_cast<int>(labels.size()) && labels[beside] == label) {
        labels[beside] = -1;
        piece.push_back(beside);
      }
  }
  return piece;
}

std::vector<PageRegion> PiecesOf(const PictureSource& picture, const Labels& labels) {
  const std::vector<int> depths =
      Depths(labels, static_cast<int>(picture.width), static_cast<int>(picture.height));
  std::vector<PageRegion> pieces;
  Labels left = labels;
  for (std::size_t i = 0; i < left.size(); ++i) {
    if (left[i] < 0) continue;
    const int label = left[i];
    PageRegion piece{.pixels = TakePiece(left, static_cast<int>(i), static_cast<int>(picture.width))};
    if (label > 0) piece.part = &picture.parts.at(label - 1);
    for (const int pixel : piece.pixels) piece.reach = std::max(piece.reach, depths[pixel] / 3.0);
    pieces.push_back(std::move(piece));
  }
  std::sort(pieces.begin(), pieces.end(), [](const PageRegion& a, const PageRegion& b) {
    return std::tuple(a.part, -a.reach, a.pixels.front()) < std::tuple(b.part, -b.reach, b.pixels.front());
  });
  return pieces;
}

void CheckShapes(const PictureSource& picture, const std::vector<PageRegion>& regions) {
  for (const PicturePart& part : picture.parts) {
    if (!part.IsShape()) continue;
    const bool seen = std::any_of(regions.begin(), regions.end(),
                                  [&](const PageRegion& region) { return region.part == &part; });
    if (!seen)
      throw std::runtime_error("the shape \"" + part.name +
                               "\" is hidden by those before it: move it, or leave it out");
  }
  for (const PageRegion& region : regions)
    if (region.reach < SmallestReach)
      throw std::runtime_error("no finger can hit \"" + region.name + "\": nowhere is it " +
                               std::to_string(static_cast<int>(2 * SmallestReach)) +
                               " pixels wide. Draw it larger, or as marks (data-on)");
}

}  // namespace

std::vector<PageRegion> FindRegions(const PictureSource& picture, const std::filesystem::path& scratch) {
  std::vector<PageRegion> regions;
  int count = 0;
  for (PageRegion& piece : PiecesOf(picture, DrawLabels(picture, scratch))) {
    const bool isFirst = regions.empty() || regions.back().part != piece.part;
    count = isFirst ? 1 : count + 1;
    if (!isFirst && (!piece.part || piece.reach < SmallestReach)) {
      PageRegion& largest = regions[regions.size() + 1 - count];
      largest.pixels.insert(largest.pixels.end(), piece.pixels.begin(), piece.pixels.end());
      --count;
      continue;
    }
    piece.name = !piece.part ? "background" : piece.part->name;
    if (count > 1) piece.name += "-" + std::to_string(count);
    regions.push_back(std::move(piece));
  }
  CheckShapes(picture, regions);
  return regions;
}
