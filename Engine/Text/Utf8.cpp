#include "Text/Utf8.h"

namespace Engine {
namespace {

constexpr char32_t Broken = 0xFFFD;

int LengthByFirstByte(unsigned char byte) {
  if (byte < 0x80) return 1;
  if (byte >= 0xC2 && byte < 0xE0) return 2;
  if (byte >= 0xE0 && byte < 0xF0) return 3;
  return byte >= 0xF0 && byte < 0xF5 ? 4 : 0;
}

bool IsCharacter(char32_t c, int length) {
  constexpr char32_t smallest[] = {0, 0, 0x80, 0x800, 0x10000};
  return c >= smallest[length] && c <= 0x10FFFF && (c < 0xD800 || c > 0xDFFF);
}

// Removes the first character from the text and returns it.
char32_t TakeCharacter(std::string_view& text) {
  const auto first = static_cast<unsigned char>(text.front());
  const int length = LengthByFirstByte(first);
  text.remove_prefix(1);
  if (length <= 1) return length == 1 ? first : Broken;
  if (text.size() < std::size_t(length - 1)) return Broken;
  char32_t c = first & (0x7F >> length);
  for (int i = 0; i + 1 < length; ++i) {
    const auto byte = static_cast<unsigned char>(text[i]);
    if ((byte & 0xC0) != 0x80) return Broken;
    c = c << 6 | (byte & 0x3F);
  }
  if (!IsCharacter(c, length)) return Broken;
  text.remove_prefix(length - 1);
  return c;
}

}  // namespace

std::u32string FromUtf8(std::string_view text) {
  std::u32string result;
  result.reserve(text.size());
  while (!text.empty()) result += TakeCharacter(text);
  return result;
}

std::string ToUtf8(std::u32string_view text) {
  std::string result;
  for (const char32_t c : text) {
    if (c < 0x80) {
      result += char(c);
      continue;
    }
    const int following = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
    constexpr int mark[] = {0, 0xC0, 0xE0, 0xF0};
    result += char(mark[following] | int(c >> (6 * following)));
    for (int i = following; i-- > 0;) result += char(0x80 | int(c >> (6 * i) & 0x3F));
  }
  return result;
}

}  // namespace Engine
