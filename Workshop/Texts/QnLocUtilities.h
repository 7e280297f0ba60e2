#pragma once
#include <set>
#include <string>

#include "Text/Localization.h"

namespace Workshop {

using Letters = std::set<char32_t>;

// Which characters the app's words need.
namespace QnLocUtilities {

Letters GetCharacters(const Engine::Language& language, bool isCaseSensitive = true);

// Without the tags of the text, which stand for something else; both forms of a letter unless told otherwise.
void AppendToCharSet(Letters& set, std::string text, bool isCaseSensitive);

// Each part of the text from the prefix to the next "]".
std::string RemoveTagsPrefix(std::string text, const std::string& tagPrefix);

}  // namespace QnLocUtilities
}  // namespace Workshop
