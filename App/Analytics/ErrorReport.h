#pragma once
#include <string>

namespace App::Analytics {

// An error's text as it may leave the device. Its paths are shortened, because whole ones tell the account's
// name.
std::string WithShortPaths(std::string text);

}  // namespace App::Analytics
