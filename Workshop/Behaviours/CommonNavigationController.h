#pragma once
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Sounds/CommonSounds.h"
#include "UI/Button.h"

namespace Workshop {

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

  Needs<App::SceneTransition::SceneTransitionService> _sceneLoaderService{*this};
  Needs<App::Sounds::CommonSounds> _commonSounds{*this};
  Needs<App::ContentDelivery::ContentDeliveryService> _contentDeliveryService{*this};
};

}  // namespace Workshop
