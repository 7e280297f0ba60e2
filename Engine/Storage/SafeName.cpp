#include "Storage/SafeName.h"

#include <algorithm>

namespace Engine {

bool IsSafeName(std::string_view name) {
  constexpr std::size_t longest = 200;  // file systems take 255 bytes; extensions come on top
  if (name.empty() || name.size() > longest || name.front() == '.') return false;
  return std::none_of(name.begin(), name.end(), [](char c) {
    return c == '/' || c == '\\' || static_cast<unsigned char>(c) < ' ' || c == 127;
  });
}

bool IsSafePath(std::string_view path) {
  for (std::size_t slash; (slash = path.find('/')) != std::string_view::npos; path.remove_prefix(slash + 1))
    if (!IsSafeName(path.substr(0, slash))) return false;
  return IsSafeName(path);
}

}  // namespace Engine
