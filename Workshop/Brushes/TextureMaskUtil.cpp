#include "Workshop/Brushes/TextureMaskUtil.h"

#include <algorithm>

namespace Workshop::TextureMaskUtil {

using namespace Engine;

void ApplyMask(Image& source, const Image& mask, int maskChannel) {
  for (int y = 0; y < source.height; ++y)
    for (int x = 0; x < source.width; ++x) {
      const Vec2 uv{float(x) / float(source.width), float(y) / float(source.height)};
      if (IsPixelMasked(uv, mask, maskChannel))
        std::fill_n(source.Row(y) + x * source.channels, source.channels, std::uint8_t{0});
    }
}

bool IsPixelMasked(Vec2 uv, const Image& mask, int channel) {
  const bool isBeside = uv.x < 0 || uv.x > 1 || uv.y < 0 || uv.y > 1;
  if (isBeside || channel < 0 || channel > 3 || mask.bytes.empty()) return true;
  if (channel == mask.channels) return false;  // without alpha it is opaque
  const int x = std::min(int(uv.x * float(mask.width)), mask.width - 1);
  const int y = std::min(int(uv.y * float(mask.height)), mask.height - 1);
  return mask.Row(y)[x * mask.channels + channel] < 128;
}

}  // namespace Workshop::TextureMaskUtil
