#include "App/Startup/DeviceLanguage.h"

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

}  // namespace App::Startup
