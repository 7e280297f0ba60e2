#pragma once
#include <algorithm>
#include <string>

namespace Engine {

// Of names in plain Latin letters; all others stay.
inline std::string LowerCase(std::string text) {
  std::ranges::transform(text, text.begin(), [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
  return text;
}

}  // namespace Engine
