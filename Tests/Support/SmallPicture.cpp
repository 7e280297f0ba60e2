#include "Support/SmallPicture.h"

#include <algorithm>

namespace Play {

using namespace Engine;

namespace {

constexpr int Width = 160;
constexpr int Step = 8;  // between two values: files are half as large with it

struct Span {
  int first, end;
};

Span Covered(int i, int small, int large) { return {i * large / small, (i + 1) * large / small}; }

int Mean(const Image& frame, Span columns, Span rows, int channel) {
  int sum = 0;
  for (int y = rows.first; y < rows.end; ++y)
    for (int x = columns.first; x < columns.end; ++x) sum += frame.Row(y)[x * frame.channels + channel];
  return sum / ((columns.end - columns.first) * (rows.end - rows.first));
}

void CopyInto(Image& wide, const Image& image, std::size_t offset) {
  for (int y = 0; y < image.height; ++y) std::copy_n(image.Row(y), image.RowSize(), wide.Row(y) + offset);
}

}  // namespace

Image SmallPicture(const Image& frame) {
  Image small(Width, std::max(1, Width * frame.height / frame.width), 3);
  for (int y = 0; y < small.height; ++y)
    for (int x = 0; x < small.width; ++x)
      for (int channel = 0; channel < 3; ++channel) {
        const int mean = Mean(frame, Covered(x, small.width, frame.width),
                              Covered(y, small.height, frame.height), channel);
        small.Row(y)[x * 3 + channel] = std::uint8_t(std::min(255, (mean + Step / 2) / Step * Step));
      }
  return small;
}

int Difference(const Image& a, const Image& b) {
  if (a.width != b.width || a.height != b.height) return 255;
  int most = 0;
  for (std::size_t i = 0; i < a.bytes.size(); ++i) most = std::max(most, std::abs(a.bytes[i] - b.bytes[i]));
  return most;
}

Image SideBySide(const Image& left, const Image& right) {
  Image both(left.width + right.width, std::max(left.height, right.height), 3);
  CopyInto(both, left, 0);
  CopyInto(both, right, left.RowSize());
  return both;
}

}  // namespace Play
