#pragma once
#include <string>

// The device's language, or the one that was chosen in its place, as a short code and as the name of a
// folder.
namespace Toolkit::Locale {

std::string CurrentLanguage();  // such as "portuguese-brazil"
std::string GetShortCode();     // such as "pt-BR" or "ru"
std::string GetDeviceShortCode();
void SetShortCode(const std::string& code);

// Of a picture that each language may have its own of.
std::string LocalizedPathForResources(const std::string& nameOfFile);

}  // namespace Toolkit::Locale
