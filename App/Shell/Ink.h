#pragma once
#include "Core/Maths.h"

namespace App::Shell {

// What everything is written and outlined with.
inline constexpr Engine::Color Ink = Engine::Color::Hex(0x43305A);

}  // namespace App::Shell
