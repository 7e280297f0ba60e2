#include "Pictures/CoveredLines.h"

#include <algorithm>
#include <cmath>

#include "Pictures/Labels.h"

namespace {

constexpr double HiddenDepth = 30;  // pixels

struct Cover {
  int step = 0;  // when it is drawn
  int left = 0, top = 0, width = 0, height = 0;
  std::vector<int> depths;  // in thirds of a pixel, 0 outside of the shape

  int At(int x, int y) const {
    const bool inside = x >= left && y >= top && x < left + width && y < top + height;
    return inside ? depths[static_cast<std::size_t>(y - top) * width + (x - left)] : 0;
  }
};

int LeftOf(const Drawn& drawn) {
  return static_cast<int>(std::lround(drawn.centreX - drawn.picture.width / 2.0));
}
int TopOf(const Drawn& drawn) {
  return static_cast<int>(std::lround(drawn.centreY - drawn.picture.height / 2.0));
}

// of "back_03_01"
int StepOf(const RigPart& back) { return std::stoi(back.name.substr(back.name.find('_') + 1)); }

Cover CoverOf(const Drawn& shape, int step) {
  Labels labels{shape.picture.width, shape.picture.height, {}};
  for (const Picture::Pixel& pixel : shape.picture.pixels) labels.numbers.push_back(pixel[3] > 127);
  Cover cover{step, LeftOf(shape), TopOf(shape), labels.width, labels.height, labels.Depths()};
  for (std::size_t i = 0; i < cover.depths.size(); ++i) cover.depths[i] *= labels.numbers[i];
  return cover;
}

void Hide(Drawn& line, int step, const std::vector<Cover>& covers) {
  const int left = LeftOf(line), top = TopOf(line);
  for (int y = 0; y < line.picture.height; ++y)
    for (int x = 0; x < line.picture.width; ++x) {
      std::uint8_t& alpha = line.picture.At(x, y)[3];
      if (alpha == 0) continue;
      int depth = 0;
      for (const Cover& cover : covers)
        if (cover.step <= step) depth = std::max(depth, cover.At(left + x, top + y));
      alpha = static_cast<std::uint8_t>(alpha * std::clamp(HiddenDepth + 1 - depth / 3.0, 0.0, 1.0));
    }
}

}  // namespace

void HideCoveredLines(const std::vector<RigSlot>& slots, Regions& regions) {
  std::vector<Cover> covers;
  for (auto slot = slots.rbegin(); slot != slots.rend(); ++slot) {
    const auto back = std::find_if(slot->parts.begin(), slot->parts.end(),
                                   [](const RigPart& part) { return part.name.starts_with("back_"); });
    if (back == slot->parts.end()) continue;
    const int step = StepOf(*back);
    for (const RigPart& part : slot->parts)
      if (&part != &*back) Hide(regions.at(RegionKey(part)).drawn, step, covers);
    covers.push_back(CoverOf(regions.at(RegionKey(*back)).drawn, step));
  }
}
