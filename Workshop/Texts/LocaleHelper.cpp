#include "Workshop/Texts/LocaleHelper.h"

#include <iterator>
#include <vector>

#include "Core/Log.h"
#include "Text/Localization.h"
#include "Toolkit/Native/DeviceCalls.h"

namespace Workshop {
namespace {

using namespace Toolkit;
using namespace Engine;
using enum SupportedLanguage;

// In the order of SupportedLanguage.
struct Row {
  const char* name;
  std::vector<std::string> tags;
};
const Row Rows[] = {
    {"English (United States)", {"en-US"}},
    {"Russian", {"ru"}},
    {"Arabic", {"ar"}},
    {"Bulgarian", {"bg"}},
    {"Catalan", {"ca"}},
    {"Chinese (Simplified)", {"zh-Hans"}},
    {"Chinese (Traditional)", {"zh-Hant"}},
    {"Croatian", {"hr"}},
    {"Czech", {"cs"}},
    {"Danish", {"da"}},
    {"Dutch", {"nl"}},
    {"English (United Kingdom)", {"en-GB"}},
    {"Estonian", {"et"}},
    {"Filipino", {"fil"}},
    {"Finnish", {"fi"}},
    {"French", {"fr"}},
    {"German", {"de"}},
    {"Greek", {"el"}},
    {"Hebrew", {"he"}},
    {"Hindi", {"hi"}},
    {"Hungarian", {"hu"}},
    {"Indonesian", {"id"}},
    {"Italian", {"it"}},
    {"Japanese", {"ja"}},
    {"Korean", {"ko"}},
    {"Latvian", {"lv"}},
    {"Lithuanian", {"lt"}},
    {"Malay", {"ms"}},
    {"Norwegian", {"no", "nb"}},
    {"Polish", {"pl"}},
    {"Portuguese (Portugal)", {"pt", "pt-PT"}},
    {"Portuguese (Brazil)", {"pt-BR"}},
    {"Romanian", {"ro"}},
    {"Serbian", {"sr"}},
    {"Slovak", {"sk"}},
    {"Slovenian", {"sl"}},
    {"Spanish", {"es"}},
    {"Swedish", {"sv"}},
    {"Thai", {"th"}},
    {"Turkish", {"tr"}},
    {"Ukrainian", {"uk"}},
    {"Vietnamese", {"vi"}},
};
static_assert(std::size(Rows) == std::size_t(Undefined));

}  // namespace

SupportedLanguage LocaleHelper::GetSupportedLanguage() {
  const std::string tag = DeviceCalls::GetPreferredLanguage();
  Log::Info("The preferred language is " + tag);
  std::vector<std::string> keys;
  std::vector<SupportedLanguage> languages;
  for (std::size_t i = 0; i < std::size(Rows); ++i) {
    keys.insert(keys.end(), Rows[i].tags.begin(), Rows[i].tags.end());
    languages.resize(keys.size(), SupportedLanguage(i));
  }
  const std::string* key = MatchLanguageTag(keys, tag);
  if (!key) return EnglishUS;
  Log::Info("key: " + *key + " : " + tag);
  return languages[std::size_t(key - keys.data())];
}

std::string LocaleHelper::GetLanguageName(SupportedLanguage language) {
  const bool isKnown = language >= EnglishUS && language < Undefined;
  return Rows[isKnown ? std::size_t(language) : 0].name;
}

void LocaleHelper::SetQnLocalizationLanguage(SupportedLanguage language) {
  Localization& localization = Localization::Current();
  localization.SetLanguage(GetLanguageName(language));
  Log::Info("!!!" + localization.CurrentLanguage().name);
}

void LocaleHelper::OnStart() {
  const SupportedLanguage language = GetSupportedLanguage();
  Log::Info("!!!Language Detected: " + GetLanguageName(language));
  SetQnLocalizationLanguage(language);
}

}  // namespace Workshop
