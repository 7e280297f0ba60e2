#include "Device/Address.h"

#include <algorithm>
#include <string>

namespace Engine {

bool IsSafeAddress(std::string_view address) {
  constexpr std::string_view schemes[] = {"http://", "https://", "mailto:", "market://"};
  std::string start(address.substr(0, 10));
  std::transform(start.begin(), start.end(), start.begin(), [](unsigned char c) { return std::tolower(c); });
  const bool isKnown = std::any_of(std::begin(schemes), std::end(schemes),
                                   [&](std::string_view scheme) { return start.starts_with(scheme); });
  return isKnown &&
         std::all_of(address.begin(), address.end(), [](unsigned char c) { return c > ' ' && c != 127; });
}

}  // namespace Engine
