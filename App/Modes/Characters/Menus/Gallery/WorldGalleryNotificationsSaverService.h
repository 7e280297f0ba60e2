#pragma once
#include "App/ContentDelivery/WorldsData.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "Storage/Preferences.h"

namespace App::Characters {

// Marks characters as seen.
class WorldGalleryNotificationsSaverService {
 public:
  using Characters = std::vector<ContentDelivery::Character>;

  explicit WorldGalleryNotificationsSaverService(Menus::INewContentNotificationsService& newContent)
      : _newContent(newContent) {}

  // On the first visit to a world everything would have the badge for new content, so nothing gets it.
  void SaveIfLaunchingFirstTime(const std::string& worldName, const Characters& characters) {
    Engine::Preferences& preferences = Engine::Preferences::Current();
    if (!preferences.Has("world" + worldName)) SaveCharacters(characters);
    preferences.SetInt("world" + worldName, 1);
  }
  void SaveCharacters(const Characters& characters) {
    for (const ContentDelivery::Character& character : characters) _newContent.SaveVersion(character);
  }

 private:
  Menus::INewContentNotificationsService& _newContent;
};

}  // namespace App::Characters
