#pragma once
#include "App/ContentDelivery/WorldsData.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "Storage/Preferences.h"

namespace App::PageDrawing {

// Marks characters as seen.
class IWorldGalleryNotificationsSaverService {
 public:
  using Levels = std::vector<ContentDelivery::Level>;

  virtual ~IWorldGalleryNotificationsSaverService() = default;
  // All is new on the first visit of a world, so nothing is called so.
  virtual void SaveIfLaunchingFirstTime(const std::string& worldName, const Levels& levels) = 0;
  virtual void SaveLevels(const Levels& levels) = 0;
};

class WorldGalleryNotificationsSaverService : public IWorldGalleryNotificationsSaverService {
 public:
  explicit WorldGalleryNotificationsSaverService(Menus::INewContentNotificationsService& newContent)
      : _newContent(newContent) {}

  void SaveIfLaunchingFirstTime(const std::string& worldName, const Levels& levels) override {
    Engine::Preferences& preferences = Engine::Preferences::Current();
    if (!preferences.Has("world" + worldName)) SaveLevels(levels);
    preferences.SetInt("world" + worldName, 1);
  }
  void SaveLevels(const Levels& levels) override {
    for (const ContentDelivery::Level& level : levels) _newContent.SaveVersion(level);
  }

 private:
  Menus::INewContentNotificationsService& _newContent;
};

}  // namespace App::PageDrawing
