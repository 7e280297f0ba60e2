#pragma once
#include <vector>

#include "UI/UI.h"

namespace App::Seasons {

using namespace Engine;

// What looks different while the festive skin is on. Otherwise it stays as its screen was built.
class ThematicView : public Component {
 public:
  virtual void ApplyTheme(bool isThematic) = 0;
  void OnCreated() override;
};

class ThematicButton : public ThematicView {
 public:
  Required<UI::Button> button{*this, "button"};
  Shared<Sprite> thematicDefault, thematicPressed;
  void ApplyTheme(bool isThematic) override;
};

class ThematicSwitchView : public ThematicView {
 public:
  std::vector<Ref<SceneObject>> disableIfThematic, enableIfThematic;
  void ApplyTheme(bool isThematic) override;
};

// The usual case: the festive sprites are named after the usual one, with "Seasonal" and "SeasonalPressed".
void MakeThematic(UI::Button& button, const std::string& sprite);

}  // namespace App::Seasons
