#pragma once
#include <string_view>

namespace Engine {

// Whether another program may be given this address: a web, mail or store address without blanks or control
// characters.
bool IsSafeAddress(std::string_view address);

}  // namespace Engine
