#include "App/Startup/DeviceLanguage.h"

#include <map>

#include "Core/Log.h"
#include "Device/Device.h"
#include "Text/Localization.h"

namespace App::Startup {
namespace {

using namespace Engine;

std::string DeviceLanguageName(const std::string& tag) {
  const Language& language = Localization::Current().ForDevice(tag);
  const bool isFallback = language.code == "en" && !tag.starts_with("en");
  return isFallback ? "Unknown" : language.name;
}

}  // namespace

void UseDeviceLanguage() {
  const std::string& tag = Device::Current().facts.languageTag;
  const std::string culture = tag.substr(0, tag.find_first_of("-_"));
  const std::string language = culture == "sh" ? "SerboCroatian" : DeviceLanguageName(tag);
  Log::Info("culture: " + culture + ", device language: " + language);
  if (language == "Unknown") return;
  Localization& localization = Localization::Current();
  localization.SetLanguage(language == "SerboCroatian" ? "Croatian" : language);
  if (culture == "fil") localization.SetLanguage("Tagalog");
}

std::string LanguageOfCulture(const std::string& culture) {
  static const std::map<std::string, std::string> regional{
      {"zh-CN", "Chinese (Simplified)"}, {"fil-PH", "Filipino"}, {"pt-BR", "Portuguese (Brazil)"}};
  static const std::map<std::string, std::string> general{
      {"ar", "Arabic"},    {"bg", "Bulgarian"},  {"ca", "Catalan"},    {"zh", "Chinese (Traditional)"},
      {"hr", "Croatian"},  {"cs", "Czech"},      {"da", "Danish"},     {"nl", "Dutch"},
      {"et", "Estonian"},  {"fi", "Finnish"},    {"fr", "French"},     {"de", "German"},
      {"el", "Greek"},     {"he", "Hebrew"},     {"hi", "Hindi"},      {"ne", "Hindi"},
      {"hu", "Hungarian"}, {"id", "Indonesian"}, {"it", "Italian"},    {"ja", "Japanese"},
      {"ko", "Korean"},    {"lv", "Latvian"},    {"lt", "Lithuanian"}, {"ms", "Malay"},
      {"ml", "Malayalam"}, {"nb", "Norwegian"},  {"pl", "Polish"},     {"pt", "Portuguese"},
      {"ro", "Romanian"},  {"ru", "Russian"},    {"sr", "Serbian"},    {"sk", "Slovak"},
      {"sl", "Slovenian"}, {"es", "Spanish"},    {"sv", "Swedish"},    {"th", "Thai"},
      {"tr", "Turkish"},   {"uk", "Ukrainian"},  {"vi", "Vietnamese"}};
  if (const auto found = regional.find(culture); found != regional.end()) return found->second;
  const auto found = general.find(culture.substr(0, 2));
  return found == general.end() ? "English" : found->second;
}

}  // namespace App::Startup
