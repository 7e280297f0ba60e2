#include "Workshop/Texts/QnLocUtilities.h"

#include <clocale>
#include <cwctype>

#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Storage/Json.h"
#include "Text/Utf8.h"

namespace Workshop::QnLocUtilities {

using namespace Engine;

Letters GetCharacters(const Language& language, bool isCaseSensitive) {
  const Path file = Content::Root() / "Texts" / (language.name + ".json");
  Letters letters;
  for (const auto& [term, text] : FromJson<std::map<std::string, std::string>>(Files::ReadText(file)))
    AppendToCharSet(letters, text, isCaseSensitive);
  return letters;
}

void AppendToCharSet(Letters& set, std::string text, bool isCaseSensitive) {
  static const locale_t utf8 = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
  for (const char* tag : {"[param:", "[term:"}) text = RemoveTagsPrefix(std::move(text), tag);
  for (const char32_t letter : FromUtf8(text)) {
    if (isCaseSensitive)
      set.insert(letter);
    else
      set.insert({char32_t(towlower_l(wint_t(letter), utf8)), char32_t(towupper_l(wint_t(letter), utf8))});
  }
}

std::string RemoveTagsPrefix(std::string text, const std::string& tagPrefix) {
  for (std::size_t start = 0; (start = text.find(tagPrefix)) != std::string::npos;) {
    const std::size_t end = text.find(']', start);
    if (end == std::string::npos) break;
    text.erase(start, end - start + 1);
  }
  return text;
}

}  // namespace Workshop::QnLocUtilities
