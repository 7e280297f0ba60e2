#pragma once
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Sounds/CommonSounds.h"
#include "UI/UI.h"

namespace App::Menus {

using namespace Engine;

// Lets grown-ups into their area, once they have solved the gate's sum.
class ParentButtonService : public Component {
 public:
  Required<UI::Button> button{*this, "button"};

  void ParentButtonPressed();

  void OnStart() override;

 private:
  void OpenParentsArea();

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<SceneTransition::SceneTransitionService> _sceneTransitionService{*this};
};

// In the upper right corner of a menu, named "Parents".
UI::Button& AddParentsButton(UI::Parent screen);

}  // namespace App::Menus
