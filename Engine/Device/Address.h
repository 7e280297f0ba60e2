#pragma once
#include <string_view>

namespace Engine {

// Web, mail and store addresses, written plainly enough to hand to another program.
bool IsSafeAddress(std::string_view address);

}  // namespace Engine
