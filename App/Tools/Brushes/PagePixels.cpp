#include "App/Tools/Brushes/PagePixels.h"

#include <algorithm>
#include <array>
#include <utility>
#include <vector>

namespace App::Tools {
namespace {

constexpr int Half = 128;

void LayOver(std::uint8_t* color, const std::uint8_t* layer) {
  const int alpha = layer[3];
  if (alpha == 0) return;
  for (int i = 0; i < 3; ++i) color[i] = std::uint8_t((color[i] * (255 - alpha) + layer[i] * alpha) / 255);
}

// Colours of pixels, added up.
struct Sum {
  std::array<int, 4> parts{};  // the last one counts the pixels

  void Add(const std::uint8_t* pixel, PageLayer layer, int times) {
    if (pixel[3] != std::uint8_t(layer)) return;
    for (std::size_t i = 0; i < 3; ++i) parts[i] += times * pixel[i];
    parts[3] += times;
  }
  void Add(const Sum& other, int times) {
    for (std::size_t i = 0; i < parts.size(); ++i) parts[i] += times * other.parts[i];
  }
  void GetMean(std::uint8_t* pixel) const {
    const float share = 1 / float(std::max(parts[3], 1));
    for (std::size_t i = 0; i < 3; ++i) pixel[i] = std::uint8_t(float(parts[i]) * share);
  }
};

}  // namespace

Image LookAt(const PagePixels& page) {
  Image seen(page.Width(), page.Height());
  std::uint8_t* pixel = seen.bytes.data();
  for (std::size_t i = 0; i < page.Count(); ++i, pixel += 4) {
    std::fill_n(pixel, 3, 255);
    LayOver(pixel, page.poured.bytes.data() + 4 * i);
    LayOver(pixel, page.Stroke(i));
    const bool isStroke = page.Stroke(i)[3] >= Half, isPrint = page.printed[i] >= Half;
    pixel[3] = std::uint8_t(isStroke ? PageLayer::Stroke : isPrint ? PageLayer::Print : PageLayer::Ground);
  }
  return seen;
}

// The sums of columns, then of windows of them, follow from those before.
Image LookFromAfar(const Image& seen, PageLayer layer) {
  constexpr int Around = 6;
  Image far = seen;
  std::vector<Sum> columns(std::size_t(seen.width));
  const auto addRow = [&](int y, int times) {
    if (y < 0 || y >= seen.height) return;
    const std::uint8_t* pixel = seen.Row(y);
    for (Sum& column : columns) column.Add(std::exchange(pixel, pixel + 4), layer, times);
  };
  const auto addColumn = [&](Sum& window, int x, int times) {
    if (x >= 0 && x < seen.width) window.Add(columns[std::size_t(x)], times);
  };
  for (int y = -Around; y < seen.height; ++y) {
    addRow(y + Around, 1);
    addRow(y - Around - 1, -1);
    if (y < 0) continue;
    Sum window;
    for (int x = -Around; x < seen.width; ++x) {
      addColumn(window, x + Around, 1);
      addColumn(window, x - Around - 1, -1);
      if (x >= 0) window.GetMean(far.Row(y) + 4 * x);
    }
  }
  return far;
}

}  // namespace App::Tools
