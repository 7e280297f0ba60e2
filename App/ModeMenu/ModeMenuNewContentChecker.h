#pragma once
#include <map>
#include <memory>

#include "App/ContentDelivery/WorldDataService.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "App/ModeMenu/ModeMenuSettings.h"
#include "App/Shell/FirstLaunchInfoService.h"
#include "Injection/Roles.h"

namespace App::ModeMenu {

// A mode's menu sets its key when it opens; until then its card is new.
struct CheckNewContentConstSaveKeys {
  static constexpr const char* FreeDrawingModePlayedSaveKey = "play_free_drawing_mode";
  static constexpr const char* MandalaModePlayedSaveKey = "play_mandala_mode";
  static constexpr const char* PixelDrawingModePlayedSaveKey = "play_pixel_drawing_mode";
  static constexpr const char* StarsDrawingModePlayedSaveKey = "play_stars_drawing_mode";
  static constexpr const char* ColorByNumberModePlayedSaveKey = "play_color_by_number_mode";
  static constexpr const char* DotToDotModePlayedSaveKey = "play_dot_to_dot_mode";
  static constexpr const char* ScratchModePlayedSaveKey = "play_scratch_mode";
};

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
      : firstLaunch_(firstLaunch), notifications_(notifications), worlds_(worlds) {}

  void Initialize() override;
  bool HasNewContent(GameModeName mode) const;

 private:
  Shell::FirstLaunchInfoService& firstLaunch_;
  Menus::INewContentNotificationsService& notifications_;
  ContentDelivery::WorldDataService& worlds_;
  std::map<GameModeName, std::shared_ptr<IGameNewContentChecker>> checkers_;
};

}  // namespace App::ModeMenu
