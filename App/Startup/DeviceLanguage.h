#pragma once
#include <string>

namespace App::Startup {

// The app speaks as its device does; a language that it doesn't know changes nothing.
void UseDeviceLanguage();

// The language for a culture such as "es-MX", or English.
std::string LanguageOfCulture(const std::string& culture);

}  // namespace App::Startup
