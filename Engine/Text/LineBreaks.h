#pragma once
#include <string_view>
#include <vector>

namespace Engine {

// By character: whether a new line may begin at it. It may after spaces and hyphens, between Chinese
// characters, and between Japanese or Thai words, which have no spaces, but not where punctuation forbids it.
std::vector<bool> FindLineBreaks(std::u32string_view text);

bool IsSpace(char32_t c);

}  // namespace Engine
