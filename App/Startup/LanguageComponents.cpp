#include "App/Startup/LanguageComponents.h"

#include "App/Startup/DeviceLanguage.h"
#include "Device/Device.h"
#include "Text/Localization.h"

namespace App::Startup {

void IfLanguage::OnStart() {
  Localization::Current().SetLanguage(LanguageOfCulture(Device::Current().facts.languageTag));
}

void LanguageChecks::OnStart() {
  std::vector<std::string> names;
  for (const Language& language : Localization::Current().Languages()) names.push_back(language.name);
  _dropdown->AddOptions(names);
}

void LanguageChecks::PressLanguage() { Localization::Current().SetLanguage(text->Text()); }

}  // namespace App::Startup
