#include "Workshop/Behaviours/TextFixers.h"

#include <clocale>
#include <cwctype>

#include "Async/Waits.h"
#include "Scene/SceneObject.h"
#include "Text/TextBlock.h"
#include "Text/Utf8.h"

namespace Workshop {
namespace {

bool IsLetter(char32_t c) {
  static const locale_t utf8 = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
  return iswalpha_l(wint_t(c), utf8) != 0;
}

std::string WithoutLineBreaks(const std::string& text, const std::string& between) {
  std::string line;
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (text.compare(i, 2, "\r\n") == 0) continue;
    if (text[i] == '\n')
      line += between;
    else
      line += text[i];
  }
  return line;
}

std::string FromFirstLetter(const std::string& text) {
  const std::u32string characters = FromUtf8(text);
  const auto first = std::find_if(characters.begin(), characters.end(), IsLetter);
  return ToUtf8(std::u32string(first, characters.end()));
}

}  // namespace

Task<> OneLineText::ChangeTextLater() {
  co_await At(Phase::AfterUpdate, Lifetime());
  if (auto* text = Object().GetComponent<TextBlock>())
    text->SetText(WithoutLineBreaks(text->Text(), targetValueText));
}

Task<> YearTextTrimmer::TrimLater() {
  co_await At(Phase::AfterUpdate, Lifetime());
  if (auto* text = Object().GetComponent<TextBlock>()) text->SetText(FromFirstLetter(text->Text()));
}

}  // namespace Workshop
