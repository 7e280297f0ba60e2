#pragma once
#include <string>

namespace Workshop::LanguageFolders {

// The language as the name of a folder.
std::string CurrentLanguage();  // such as "portuguese-brazil"

// Of a picture that each language may have its own of.
std::string LocalizedPathForResources(const std::string& nameOfFile);

}  // namespace Workshop::LanguageFolders
