#pragma once
#include <string>

namespace App::Analytics {

// An error's text as it may leave the device: whole paths tell the account's name, so they begin with the
// app's own folder.
std::string WithShortPaths(std::string text);

}  // namespace App::Analytics
