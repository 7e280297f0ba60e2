#pragma once
#include <map>
#include <memory>

#include "App/ContentDelivery/WorldDataService.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "App/ModeMenu/ModeMenuSettings.h"
#include "App/Shell/FirstLaunchInfoService.h"
#include "Injection/Roles.h"

namespace App::ModeMenu {

class IGameNewContentChecker {
 public:
  virtual ~IGameNewContentChecker() = default;
  virtual bool HasNewContent() = 0;
};

// Whether a mode's card wears the badge. On the first launch everything counts as known.
class ModeMenuNewContentChecker : public IInitializable {
 public:
  ModeMenuNewContentChecker(Shell::FirstLaunchInfoService& firstLaunch,
                            Menus::INewContentNotificationsService& notifications,
                            ContentDelivery::WorldDataService& worlds)
      : _firstLaunch(firstLaunch), _notifications(notifications), _worlds(worlds) {}

  void Initialize() override;
  bool HasNewContent(const GameModeName& mode) const;

 private:
  Shell::FirstLaunchInfoService& _firstLaunch;
  Menus::INewContentNotificationsService& _notifications;
  ContentDelivery::WorldDataService& _worlds;
  std::map<GameModeName, std::shared_ptr<IGameNewContentChecker>> _checkers;
};

}  // namespace App::ModeMenu
