#include "Storage/Image.h"

#include <string>

#include "Storage/ImageFile.h"

namespace Engine {

Image DecodeImage(ByteView file) {
  if (file.size() >= 2 && file[0] == 0xFF && file[1] == 0xD8) return Detail::DecodeJpeg(file);
  return Detail::DecodePng(file);
}

void Detail::CheckSize(std::size_t width, std::size_t height, std::size_t fileSize) {
  constexpr std::size_t longestSide = 16384;
  constexpr std::size_t pixelsPerByte = 9000;      // a single colour at one bit a pixel packs to about 1:8000
  constexpr std::size_t mostPixels = 8192 * 4096;  // 128 MB of memory
  const bool possible = width <= longestSide && height <= longestSide && width * height <= mostPixels &&
                        width * height / pixelsPerByte <= fileSize;
  if (!possible || width == 0 || height == 0)
    throw Failure("a picture of " + std::to_string(width) + "x" + std::to_string(height) + " in " +
                  std::to_string(fileSize) + " bytes");
}

}  // namespace Engine
