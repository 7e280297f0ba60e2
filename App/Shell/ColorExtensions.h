#pragma once
#include <algorithm>
#include <string>

#include "Core/Maths.h"

namespace App::Shell {

// "#FF8000" or "FF8000"; what follows the six digits is ignored.
inline Engine::Color HexStringToColor(std::string hex) {
  std::erase(hex, '#');
  return Engine::Color::Hex(std::uint32_t(std::stoul(hex.substr(0, 6), nullptr, 16)));
}

}  // namespace App::Shell
