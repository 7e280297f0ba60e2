#pragma once
#include <string>

namespace App::Startup {

// Before the program starts itself anew, which leads back to the open picture, or to the menu where one is
// chosen.
void KeepPlace();
// The kept menu, with what the menus before it would have prepared; empty: none was kept.
std::string ReturnToPlace();

}  // namespace App::Startup
