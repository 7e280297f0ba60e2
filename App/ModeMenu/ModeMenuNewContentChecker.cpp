#include "App/ModeMenu/ModeMenuNewContentChecker.h"

#include <algorithm>

#include "Storage/Preferences.h"

namespace App::ModeMenu {
namespace {

using Shell::FirstLaunchInfoService;

// New until it was played.
class PlayedModeChecker : public IGameNewContentChecker {
 public:
  PlayedModeChecker(std::string key, FirstLaunchInfoService& firstLaunch)
      : key_(std::move(key)), firstLaunch_(firstLaunch) {}

  bool HasNewContent() override {
    if (firstLaunch_.CurrentSessionIsFirstLaunch()) Preferences::Current().SetInt(key_, 0);
    return !Preferences::Current().Has(key_);
  }

 private:
  std::string key_;
  FirstLaunchInfoService& firstLaunch_;
};

// New while there is a world that the child hasn't seen.
class DrawingColoringContentChecker : public IGameNewContentChecker {
 public:
  DrawingColoringContentChecker(FirstLaunchInfoService& firstLaunch,
                                Menus::INewContentNotificationsService& notifications,
                                ContentDelivery::WorldDataService& worlds)
      : firstLaunch_(firstLaunch), notifications_(notifications), worlds_(worlds) {
    if (!firstLaunch_.CurrentSessionIsFirstLaunch()) return;
    for (const auto& world : Worlds()) notifications_.SaveVersion(world);
  }

  bool HasNewContent() override {
    return !firstLaunch_.CurrentSessionIsFirstLaunch() &&
           std::ranges::any_of(Worlds(),
                               [this](const auto& world) { return notifications_.HasNewContent(world); });
  }

 private:
  const std::vector<ContentDelivery::World>& Worlds() const {
    return worlds_.LastCachedWorldData.Value().worlds;
  }

  FirstLaunchInfoService& firstLaunch_;
  Menus::INewContentNotificationsService& notifications_;
  ContentDelivery::WorldDataService& worlds_;
};

}  // namespace

void ModeMenuNewContentChecker::Initialize() {
  checkers_["DoodleSheets"] =
      std::make_shared<DrawingColoringContentChecker>(firstLaunch_, notifications_, worlds_);
  for (const ModeSettings& mode : Game::GameModes::Current().All())
    if (!mode.playedKey.empty())
      checkers_[mode.id] = std::make_shared<PlayedModeChecker>(mode.playedKey, firstLaunch_);
}

bool ModeMenuNewContentChecker::HasNewContent(const GameModeName& mode) const {
  const auto checker = checkers_.find(mode);
  return checker != checkers_.end() && checker->second->HasNewContent();
}

}  // namespace App::ModeMenu
