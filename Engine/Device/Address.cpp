#include "Device/Address.h"

#include <algorithm>
#include <string>

#include "Core/LowerCase.h"

namespace Engine {

bool IsSafeAddress(std::string_view address) {
  constexpr std::string_view schemes[] = {"http://", "https://", "mailto:", "market://"};
  const std::string start = LowerCase(std::string(address.substr(0, 10)));
  const bool isKnown = std::any_of(std::begin(schemes), std::end(schemes),
                                   [&](std::string_view scheme) { return start.starts_with(scheme); });
  return isKnown &&
         std::all_of(address.begin(), address.end(), [](unsigned char c) { return c > ' ' && c != 127; });
}

}  // namespace Engine
