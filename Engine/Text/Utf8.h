#pragma once
#include <string>
#include <string_view>

namespace Engine {

// Broken bytes become U+FFFD, so that no text is ever refused.
std::u32string FromUtf8(std::string_view text);
std::string ToUtf8(std::u32string_view text);

}  // namespace Engine
