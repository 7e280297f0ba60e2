#pragma once
#include "App/ContentDelivery/WorldsData.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "Storage/Preferences.h"

namespace App::PageDrawing {

// Marks characters as seen.
class WorldGalleryNotificationsSaverService {
 public:
  using Levels = std::vector<ContentDelivery::Level>;

  explicit WorldGalleryNotificationsSaverService(Menus::INewContentNotificationsService& newContent)
      : _newContent(newContent) {}

  // All is new on the first visit of a world, so nothing is called so.
  void SaveIfLaunchingFirstTime(const std::string& worldName, const Levels& levels) {
    Engine::Preferences& preferences = Engine::Preferences::Current();
    if (!preferences.Has("world" + worldName)) SaveLevels(levels);
    preferences.SetInt("world" + worldName, 1);
  }
  void SaveLevels(const Levels& levels) {
    for (const ContentDelivery::Level& level : levels) _newContent.SaveVersion(level);
  }

 private:
  Menus::INewContentNotificationsService& _newContent;
};

}  // namespace App::PageDrawing
