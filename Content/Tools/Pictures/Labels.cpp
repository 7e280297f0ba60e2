#include "Pictures/Labels.h"

#include <algorithm>
#include <cstdio>
#include <limits>

#include "Pictures/Inking.h"

namespace {

constexpr int ColourStep = 3;  // numbers become colours that are far enough apart to be told after rounding

std::string ColourOf(int number) {
  char text[8];
  std::snprintf(text, sizeof text, "#%06X", number * ColourStep);
  return text;
}

}  // namespace

std::vector<int> Labels::TakePiece(int first) {
  const int number = numbers[first];
  std::vector<int> piece = {first};
  numbers[first] = -1;
  for (std::size_t i = 0; i < piece.size(); ++i) {
    const int at = piece[i], x = at % width;
    for (const int beside : {x > 0 ? at - 1 : -1, x + 1 < width ? at + 1 : -1, at - width, at + width})
      if (beside >= 0 && beside < width * height && numbers[beside] == number) {
        numbers[beside] = -1;
        piece.push_back(beside);
      }
  }
  return piece;
}

std::vector<int> Labels::Depths() const {
  std::vector<int> depths(numbers.size(), std::numeric_limits<int>::max() / 2);
  auto look = [&](int x, int y, int dx, int dy, int cost) {
    const int at = y * width + x;
    if (x + dx < 0 || x + dx >= width || y + dy < 0 || y + dy >= height) return;
    const int beside = at + dy * width + dx;
    depths[at] = std::min(depths[at], numbers[beside] == numbers[at] ? depths[beside] + cost : cost);
  };
  const auto isMeasured = [&](int x, int y) { return numbers[y * width + x] >= 0; };
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      if (isMeasured(x, y))
        look(x, y, -1, 0, 3), look(x, y, 0, -1, 3), look(x, y, -1, -1, 4), look(x, y, 1, -1, 4);
  for (int y = height - 1; y >= 0; --y)
    for (int x = width - 1; x >= 0; --x)
      if (isMeasured(x, y))
        look(x, y, 1, 0, 3), look(x, y, 0, 1, 3), look(x, y, 1, 1, 4), look(x, y, -1, 1, 4);
  return depths;
}

Labels DrawLabels(const PictureSource& picture, double line) {
  std::string drawing =
      "<rect width=\"100%\" height=\"100%\" fill=\"#000000\"/><g shape-rendering=\"crispEdges\">";
  int number = 0;
  for (const PicturePart& part : picture.parts) {
    ++number;
    if (!part.IsShape()) continue;
    drawing += Filled(part, ColourOf(number));
    if (line > 0) drawing += Outlined(part, ColourOf(number), line);
  }
  const Picture drawn = Render(picture, drawing + "</g>");
  Labels labels{drawn.width, drawn.height, {}};
  labels.numbers.reserve(drawn.pixels.size());
  for (const Picture::Pixel& pixel : drawn.pixels)
    labels.numbers.push_back(((pixel[0] << 16) + (pixel[1] << 8) + pixel[2]) / ColourStep);
  return labels;
}
