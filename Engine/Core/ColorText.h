#pragma once
#include <optional>
#include <string_view>

#include "Core/Maths.h"

namespace Engine {

// "#FF8000", or "#FF800033" with alpha; the "#" may be missing.
std::optional<Color> TryReadColor(std::string_view text);
Color ReadColor(std::string_view text);  // anything else is a Failure

}  // namespace Engine
