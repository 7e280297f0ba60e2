#pragma once
#include <string_view>
#include <vector>

namespace Engine {

// By character: whether a new line may begin at it. At spaces and hyphens, between Chinese and Japanese
// characters except where their punctuation forbids it, and between Thai words, which have no spaces.
std::vector<bool> FindLineBreaks(std::u32string_view text);

bool IsSpace(char32_t c);

}  // namespace Engine
