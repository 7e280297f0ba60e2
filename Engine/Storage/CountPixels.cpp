#include "Storage/CountPixels.h"

#include <algorithm>

#include "Storage/ImageFile.h"
#include "Storage/Png.h"

namespace Engine {

std::optional<std::size_t> CountPixels(ByteView file) {
  const auto size = PixelSizeOfPng(file);
  if (!size) return Detail::CountJpegPixels(file);
  constexpr std::size_t beyondAll = 1 << 20;  // sums of such don't overflow
  // The decoder finds the size also where another chunk stands in its place.
  if (TextOf(file.subspan(12, 4)) != "IHDR") return beyondAll * beyondAll;
  return std::min(std::size_t(size->x), beyondAll) * std::min(std::size_t(size->y), beyondAll);
}

}  // namespace Engine
