#pragma once
#include <string>

// Where the child was when the program had to start itself anew. Each is taken once.
namespace App::Menus::PlaceToReturn {

void Keep(const std::string& menu, const std::string& picture);
std::string TakeMenu();     // its scene; empty: the child was in no mode
std::string TakePicture();  // by its file's name; empty: none was open

}  // namespace App::Menus::PlaceToReturn
