#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Sounds/CommonSounds.h"
#include "UI/Button.h"

namespace App::SceneTransition {

// The home button of a scene: back to the worlds. A picture that was saved before the scene opened counts
// for the rating.
class CommonNavigationController : public Component {
 public:
  Required<UI::Button> homeButton{*this, "homeButton"};

  void Inject(SceneTransitionService& sceneLoaderService, Sounds::CommonSounds& commonSounds,
              ContentDelivery::ContentDeliveryService& contentDeliveryService);
  void BackToMenu();
  void OnCreated() override;

 private:
  Task<> UnloadIcons();

  SceneTransitionService* _sceneLoaderService = nullptr;
  Sounds::CommonSounds* _commonSounds = nullptr;
  ContentDelivery::ContentDeliveryService* _contentDeliveryService = nullptr;
};

}  // namespace App::SceneTransition
