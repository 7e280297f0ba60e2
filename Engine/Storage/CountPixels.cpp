#include "Storage/CountPixels.h"

#include <algorithm>

#include "Storage/ImageFile.h"
#include "Storage/Png.h"

namespace Engine {

std::optional<std::size_t> CountPixels(ByteView file) {
  const auto size = PixelSizeOfPng(file);
  if (!size) return Detail::CountJpegPixels(file);
  constexpr float beyondAll = 1 << 20;  // so that sums of them don't overflow
  return std::size_t(std::min(size->x, beyondAll)) * std::size_t(std::min(size->y, beyondAll));
}

}  // namespace Engine
