#include "Workshop/Texts/MissingLetters.h"

#include "Text/FontLibrary.h"
#include "Text/TextStyle.h"
#include "Text/Utf8.h"

namespace Workshop {
namespace {

bool IsShown(char32_t letter) {
  const auto& fonts = FontLibrary::Current().Chain(TextStyle().font);
  return letter <= U' ' || std::ranges::any_of(fonts, [&](const Font* font) { return font->Has(letter); });
}

}  // namespace

Letters MissingLetters(const Language& language) {
  Letters letters = QnLocUtilities::GetCharacters(language);
  std::erase_if(letters, &IsShown);
  return letters;
}

void BuildMissingLetters(SceneObject&, UI::Canvas& canvas) {
  std::string report;
  for (const Language& language : Localization::Current().Languages()) {
    const Letters missing = MissingLetters(language);
    if (!missing.empty())
      report += language.name + ": " + ToUtf8(std::u32string(missing.begin(), missing.end())) + "\n";
  }
  if (report.empty()) report = "Each letter of all languages has a typeface.";
  UI::AddText(canvas, "Report", report).Stretch(60, 40, 60, 170).FitFont(36).Color(Ink);
}

}  // namespace Workshop
