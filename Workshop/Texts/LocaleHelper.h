#pragma once
#include <string>
#include <string_view>

#include "Scene/Component.h"

namespace Workshop {

enum class SupportedLanguage {
  EnglishUS,
  Russian,
  Arabic,
  Bulgarian,
  Catalan,
  ChineseSimplified,
  ChineseTraditional,
  Croatian,
  Czech,
  Danish,
  Dutch,
  EnglishUK,
  Estonian,
  Filipino,
  Finnish,
  French,
  German,
  Greek,
  Hebrew,
  Hindi,
  Hungarian,
  Indonesian,
  Italian,
  Japanese,
  Korean,
  Latvian,
  Lithuanian,
  Malay,
  Norwegian,
  Polish,
  PortuguesePT,
  PortugueseBR,
  Romanian,
  Serbian,
  Slovak,
  Slovenian,
  Spanish,
  Swedish,
  Thai,
  Turkish,
  Ukrainian,
  Vietnamese,
  Undefined,
};

// Puts the app into the device's language when it starts.
class LocaleHelper : public Engine::Component {
 public:
  static SupportedLanguage GetSupportedLanguage();
  static std::string GetLanguageName(SupportedLanguage language);
  static void SetQnLocalizationLanguage(SupportedLanguage language);

  void OnStart() override;
};

}  // namespace Workshop
