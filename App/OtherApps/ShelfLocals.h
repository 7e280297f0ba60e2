#pragma once
#include <string>

// What the shelf's buttons say, in the language of the moment.
namespace App::OtherApps::ShelfLocals {

std::string GetDefaultLanguageOpen();
std::string GetDefaultLanguageGetNow();
std::string GetDefaultLanguageFeatured();

}  // namespace App::OtherApps::ShelfLocals
