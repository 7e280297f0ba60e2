#pragma once
#include <cstdint>

namespace Engine {

// A moment at which something that is drawn changed: later ones are higher.
using Change = std::uint64_t;

inline Change NextChange() {
  static Change last = 0;
  return ++last;
}

}  // namespace Engine
