#include "Core/ColorText.h"

#include <charconv>
#include <string>

#include "Core/Failure.h"

namespace Engine {

std::optional<Color> TryReadColor(std::string_view text) {
  if (text.starts_with('#')) text.remove_prefix(1);
  if (text.size() != 6 && text.size() != 8) return std::nullopt;
  std::uint32_t digits = 0;
  const char *begin = text.data(), *end = begin + text.size();
  if (std::from_chars(begin, end, digits, 16).ptr != end) return std::nullopt;
  return text.size() == 6 ? Color::Hex(digits) : Color::Hex(digits >> 8, float(digits & 255) / 255.0f);
}

Color ReadColor(std::string_view text) {
  if (const auto color = TryReadColor(text)) return *color;
  throw Failure("\"" + std::string(text) + "\" is no colour");
}

}  // namespace Engine
