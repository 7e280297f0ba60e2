#include "App/Menus/RateUs.h"
#include "Core/Run.h"
#include "Text/Localization.h"
#include "Toolkit/Languages/TextTables.h"

namespace App::Menus {
namespace {

struct RateUsTexts : Toolkit::TextTables {
  RateUsTexts() : TextTables("RateUs") {}
};

std::string TextOf(const char* name) {
  return Engine::OfRun<RateUsTexts>().Text(name, Engine::Localization::Current().CurrentLanguage().name);
}

std::string ReplaceAll(std::string text, char mark, const std::string& by) {
  for (std::size_t at = 0; (at = text.find(mark, at)) != std::string::npos; at += by.size())
    text.replace(at, 1, by);
  return text;
}

}  // namespace

std::string RateUsLocalization::GetDefaultLanguageRateUsTitle() {
  return ReplaceAll(TextOf("rateMeTitle"), '#', Engine::Localization::Current().TextOf("app-name"));
}
std::string RateUsLocalization::GetDefaultLanguageRateUsDescription() {
  return ReplaceAll(TextOf("rateMeDescription"), '$', "Amazon");
}
std::string RateUsLocalization::GetDefaultLanguageRateUsNow() { return TextOf("rateMeNow"); }
std::string RateUsLocalization::GetDefaultLanguageRateUsLater() { return TextOf("rateMeLater"); }

}  // namespace App::Menus
