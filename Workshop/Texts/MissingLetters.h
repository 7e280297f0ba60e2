#pragma once
#include <set>

#include "Text/Localization.h"
#include "Workshop/Bench.h"

namespace Workshop {

using Letters = std::set<char32_t>;

// All characters of the words, without their tags, which stand for something else.
Letters LettersOf(const std::map<std::string, std::string>& words);

// Those of the app's words in that language that no typeface has: children would see boxes.
Letters MissingLetters(const Language& language);

void BuildMissingLetters(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
