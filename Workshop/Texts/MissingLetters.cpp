#include "Workshop/Texts/MissingLetters.h"

#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Storage/Json.h"
#include "Text/FontLibrary.h"
#include "Text/TextStyle.h"
#include "Text/Utf8.h"

namespace Workshop {
namespace {

std::string WithoutTags(std::string text) {
  for (const std::string tag : {"[param:", "[term:"})
    for (std::size_t start = 0; (start = text.find(tag)) != std::string::npos;) {
      const std::size_t end = text.find(']', start);
      if (end == std::string::npos) break;
      text.erase(start, end - start + 1);
    }
  return text;
}

bool IsShown(char32_t letter) {
  const auto& fonts = FontLibrary::Current().Chain(TextStyle().font);
  return letter <= U' ' || std::ranges::any_of(fonts, [&](const Font* font) { return font->Has(letter); });
}

}  // namespace

Letters LettersOf(const std::map<std::string, std::string>& words) {
  Letters letters;
  for (const auto& [term, text] : words) {
    const std::u32string characters = FromUtf8(WithoutTags(text));
    letters.insert(characters.begin(), characters.end());
  }
  return letters;
}

Letters MissingLetters(const Language& language) {
  const Path file = Content::Root() / "Texts" / (language.name + ".json");
  Letters letters = LettersOf(FromJson<std::map<std::string, std::string>>(Files::ReadText(file)));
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
