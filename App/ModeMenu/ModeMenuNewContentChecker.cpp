#include "App/ModeMenu/ModeMenuNewContentChecker.h"

#include <algorithm>

#include "Storage/Preferences.h"

namespace App::ModeMenu {
namespace {

using Shell::FirstLaunchInfoService;

// A mode is new until its menu has been opened.
class PlayedModeChecker : public IGameNewContentChecker {
 public:
  PlayedModeChecker(std::string key, FirstLaunchInfoService& firstLaunch)
      : _key(std::move(key)), _firstLaunch(firstLaunch) {}

  bool HasNewContent() override {
    if (_firstLaunch.CurrentSessionIsFirstLaunch()) Preferences::Current().SetInt(_key, 0);
    return !Preferences::Current().Has(_key);
  }

 private:
  std::string _key;
  FirstLaunchInfoService& _firstLaunch;
};

// New while there is a world that the child hasn't seen.
class DrawingColoringContentChecker : public IGameNewContentChecker {
 public:
  DrawingColoringContentChecker(FirstLaunchInfoService& firstLaunch,
                                Menus::INewContentNotificationsService& notifications,
                                ContentDelivery::WorldDataService& worlds)
      : _firstLaunch(firstLaunch), _notifications(notifications), _worlds(worlds) {
    if (!_firstLaunch.CurrentSessionIsFirstLaunch()) return;
    for (const auto& world : Worlds()) _notifications.SaveVersion(world);
  }

  bool HasNewContent() override {
    return !_firstLaunch.CurrentSessionIsFirstLaunch() &&
           std::ranges::any_of(Worlds(),
                               [this](const auto& world) { return _notifications.HasNewContent(world); });
  }

 private:
  const std::vector<ContentDelivery::World>& Worlds() const {
    return _worlds.lastCachedWorldData.Value().worlds;
  }

  FirstLaunchInfoService& _firstLaunch;
  Menus::INewContentNotificationsService& _notifications;
  ContentDelivery::WorldDataService& _worlds;
};

}  // namespace

void ModeMenuNewContentChecker::Initialize() {
  _checkers["DoodleSheets"] =
      std::make_shared<DrawingColoringContentChecker>(_firstLaunch, _notifications, _worlds);
  for (const ModeSettings& mode : Game::GameModes::Current().All())
    if (!mode.playedKey.empty())
      _checkers[mode.id] = std::make_shared<PlayedModeChecker>(mode.playedKey, _firstLaunch);
}

bool ModeMenuNewContentChecker::HasNewContent(const GameModeName& mode) const {
  const auto checker = _checkers.find(mode);
  return checker != _checkers.end() && checker->second->HasNewContent();
}

}  // namespace App::ModeMenu
