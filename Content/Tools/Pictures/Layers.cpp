#include "Pictures/Layers.h"

#include <algorithm>

Picture Covering(const std::vector<int>& pixels, int width, int height) {
  Picture shape(width, height);
  std::fill(shape.pixels.begin(), shape.pixels.end(), Picture::Pixel{255, 255, 255, 0});
  for (const int pixel : pixels) shape.pixels[pixel][3] = 255;
  return shape;
}

nlohmann::ordered_json WriteLayer(const Picture& whole, const std::string& name,
                                  const std::filesystem::path& folder) {
  int left = whole.width, right = 0, top = whole.height, bottom = 0;
  for (int y = 0; y < whole.height; ++y)
    for (int x = 0; x < whole.width; ++x)
      if (whole.At(x, y)[3]) {
        left = std::min(left, x), right = std::max(right, x + 1);
        top = std::min(top, y), bottom = std::max(bottom, y + 1);
      }
  if (right == 0) throw std::runtime_error("nothing is left of \"" + name + "\"");
  Picture part = whole.Cut(left, top, right - left, bottom - top).WithBorder(1);
  SpreadColourPastEdges(part);
  WritePng(folder / (name + ".png"), part);
  return {
      {"name", name}, {"x", (left + right - whole.width) / 2.0}, {"y", (whole.height - top - bottom) / 2.0}};
}
