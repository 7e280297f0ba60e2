#pragma once
#include "App/Shell/FirstLaunchInfoService.h"
#include "App/Sounds/MusicService.h"
#include "Scene/Component.h"

namespace App::ModeMenu {

using namespace Engine;

// What the child sees of the menu: a card for each way to draw.
class ModeMenuView : public Component {
 public:
  void Inject(Sounds::MusicService& musicService, Shell::FirstLaunchInfoService& firstLaunchInfoService) {
    _musicService = &musicService;
    _firstLaunchInfoService = &firstLaunchInfoService;
  }

  // Behind the loading screen. From then on the app has been seen.
  Task<> SpawnCardsAsync();

  void OnCreated() override { _musicService->ApplyMenuMusic(); }

 private:
  Sounds::MusicService* _musicService = nullptr;
  Shell::FirstLaunchInfoService* _firstLaunchInfoService = nullptr;
};

}  // namespace App::ModeMenu
