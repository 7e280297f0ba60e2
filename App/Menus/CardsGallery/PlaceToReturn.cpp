#include "App/Menus/CardsGallery/PlaceToReturn.h"

#include "Storage/Preferences.h"

namespace App::Menus::PlaceToReturn {
namespace {

constexpr const char *MenuKey = "menu_to_return", *PictureKey = "picture_to_return";

std::string Take(const char* key) {
  const std::string value = Engine::Preferences::Current().GetString(key);
  Engine::Preferences::Current().Delete(key);
  return value;
}

}  // namespace

void Keep(const std::string& menu, const std::string& picture) {
  Engine::Preferences::Current().SetString(MenuKey, menu);
  Engine::Preferences::Current().SetString(PictureKey, picture);
}

std::string TakeMenu() { return Take(MenuKey); }
std::string TakePicture() { return Take(PictureKey); }

}  // namespace App::Menus::PlaceToReturn
