#include "App/ContentDelivery/TextHash.h"

#include <string>

#include "Text/Utf8.h"

namespace App::ContentDelivery {
namespace {

std::u16string ToUtf16(std::string_view text) {
  std::u16string units;
  for (const char32_t c : Engine::FromUtf8(text)) {
    if (c > 0xFFFF) units += char16_t(0xD800 + ((c - 0x10000) >> 10));
    units += char16_t(c > 0xFFFF ? 0xDC00 + (c & 0x3FF) : c);
  }
  return units;
}

}  // namespace

std::int32_t texthash(std::string_view text) {
  std::uint32_t hashes[] = {5381, 5381};
  std::size_t i = 0;
  for (const char16_t unit : ToUtf16(text)) {
    std::uint32_t& hash = hashes[i++ % 2];
    hash = (hash * 33) ^ unit;
  }
  return std::int32_t(hashes[0] + hashes[1] * 1566083941);
}

}  // namespace App::ContentDelivery
