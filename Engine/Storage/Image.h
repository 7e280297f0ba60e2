#pragma once
#include <cstddef>

#include "Storage/Bytes.h"

namespace Engine {

// Pixels in memory: 8-bit sRGB values with straight alpha, rows from the bottom, no padding.
struct Image {
  int width = 0;
  int height = 0;
  int channels = 4;  // 3: RGB, 4: RGBA
  Bytes bytes;

  Image() = default;
  Image(int width, int height, int channels = 4)
      : width(width), height(height), channels(channels), bytes(std::size_t(width) * height * channels) {}

  std::size_t RowSize() const { return std::size_t(width) * channels; }
  std::uint8_t* Row(int fromBottom) { return bytes.data() + RowSize() * fromBottom; }
  const std::uint8_t* Row(int fromBottom) const { return bytes.data() + RowSize() * fromBottom; }
  bool operator==(const Image&) const = default;
};

// A PNG or JPEG file's pixels, as they are stored: RGB, or RGBA when it has transparency.
// Anything else, a cut or damaged one too, is a Failure.
Image DecodeImage(ByteView file);

}  // namespace Engine
