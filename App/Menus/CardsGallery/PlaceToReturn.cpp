#include "App/Menus/CardsGallery/PlaceToReturn.h"

#include "Storage/Preferences.h"

namespace App::Menus::PlaceToReturn {
namespace {

using Engine::Preferences;

constexpr const char *MenuKey = "menu_to_return", *WorldKey = "world_to_return",
                     *PictureKey = "picture_to_return";

std::string Take(const char* key) {
  const std::string value = Preferences::Current().GetString(key);
  Preferences::Current().Delete(key);
  return value;
}

}  // namespace

void Keep(const Place& place) {
  Preferences::Current().SetString(MenuKey, place.menu);
  Preferences::Current().SetString(WorldKey, place.world);
  Preferences::Current().SetString(PictureKey, place.picture);
}

std::string TakeMenu() { return Take(MenuKey); }
std::string TakeWorld() { return Take(WorldKey); }
bool HasPicture() { return !Preferences::Current().GetString(PictureKey).empty(); }
std::string TakePicture() { return Take(PictureKey); }

}  // namespace App::Menus::PlaceToReturn
