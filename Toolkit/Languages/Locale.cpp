#include "Toolkit/Languages/Locale.h"

#include <algorithm>
#include <map>

#include "Core/Failure.h"
#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Storage/Preferences.h"
#include "Toolkit/Native/MyNativeBindings.h"

namespace Toolkit::Locale {
namespace {

using namespace Engine;

constexpr const char* ShortCodeKey = "shord-code";

const std::map<std::string, std::string> ShortCodeOfLanguage = {
    {"ar", "arabic"},
    {"bg", "bulgarian"},
    {"ca", "catalan"},
    {"cs", "czech"},
    {"da", "danish"},
    {"nl", "dutch"},
    {"en", "english"},
    {"et", "estonian"},
    {"fil", "fillipino"},
    {"fi", "finnish"},
    {"fr", "french"},
    {"de", "german"},
    {"el", "greek"},
    {"iw", "hebrew"},
    {"he", "hebrew"},
    {"hi", "hindi"},
    {"id", "indonesian"},
    {"in", "indonesian"},
    {"it", "italian"},
    {"ja", "japanese"},
    {"ko", "korean"},
    {"lv", "latvian"},
    {"lt", "lithuanian"},
    {"ms", "malay"},
    {"nb", "norwegian"},
    {"pl", "polish"},
    {"pt", "portuguese"},
    {"pt-BR", "portuguese-brazil"},
    {"ro", "romanian"},
    {"ru", "russian"},
    {"hr", "croatian"},
    {"sk", "slovak"},
    {"sl", "slovenian"},
    {"es", "spanish"},
    {"sv", "swedish"},
    {"sr", "serbian"},
    {"th", "thai"},
    {"tr", "turkish"},
    {"uk", "ukrainian"},
    {"vi", "vietnamese"},
    {"zh", "chinese-simplified"},
    {"zh-Hans", "chinese-simplified"},
    {"zh-Hant", "chinese-traditional"},
    {"hu", "hungarian"},
};

std::string PathIn(const std::string& folder, const std::string& nameOfFile) {
  return "localization/" + folder + "/" + nameOfFile;
}

}  // namespace

std::string GetShortCode() {
  const Preferences& preferences = Preferences::Current();
  if (preferences.Has(ShortCodeKey)) return preferences.GetString(ShortCodeKey);
  const std::string tag = GetDeviceShortCode();
  for (const char* code : {"zh-Hans", "zh-Hant", "pt-BR", "fil"})
    if (tag.find(code) != std::string::npos) return code;
  if (tag.size() < 2) throw Failure("\"" + tag + "\" is no language tag");
  return tag.substr(0, 2);
}

std::string CurrentLanguage() {
  const auto found = ShortCodeOfLanguage.find(GetShortCode());
  return found == ShortCodeOfLanguage.end() ? "english" : found->second;
}

std::string GetDeviceShortCode() { return MyNativeBindings::GetPrefferedLanguage(); }
void SetShortCode(const std::string& code) { Preferences::Current().SetString(ShortCodeKey, code); }

std::string LocalizedPathForResources(const std::string& nameOfFile) {
  const std::string own = PathIn(CurrentLanguage(), nameOfFile);
  const bool isThere = Files::IsKnownToExist(Content::Root() / "Sprites" / (own + ".png"));
  return isThere ? own : PathIn("English", nameOfFile);
}

}  // namespace Toolkit::Locale
