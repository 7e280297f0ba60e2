#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Sounds/CommonSounds.h"
#include "UI/Button.h"

namespace App::Menus {

using namespace Engine;

// The home button of a scene: back to the worlds. A picture that was saved before the scene opened counts
// for the rating.
class CommonNavigationController : public Component {
 public:
  Required<UI::Button> homeButton{*this, "homeButton"};

  void BackToMenu();
  void OnCreated() override;

 private:
  Task<> UnloadIcons();

  Needs<SceneTransition::SceneTransitionService> _sceneLoaderService{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<ContentDelivery::ContentDeliveryService> _contentDeliveryService{*this};
};

}  // namespace App::Menus
