#include "Pictures/Regions.h"

#include <algorithm>
#include <stdexcept>
#include <tuple>

#include "Pictures/Labels.h"

namespace {

std::vector<PageRegion> PiecesOf(const PictureSource& picture, Labels labels) {
  const std::vector<int> depths = labels.Depths();
  std::vector<PageRegion> pieces;
  for (int i = 0; i < static_cast<int>(labels.numbers.size()); ++i) {
    const int number = labels.numbers[i];
    if (number < 0) continue;
    PageRegion piece{.pixels = labels.TakePiece(i)};
    if (number > 0) piece.part = &picture.parts.at(number - 1);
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

std::vector<PageRegion> FindRegions(const PictureSource& picture) {
  std::vector<PageRegion> regions;
  int count = 0;
  for (PageRegion& piece : PiecesOf(picture, DrawLabels(picture))) {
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
