#include "App/Seasons/ThematicView.h"

#include "App/Shell/ThematicMode.h"

namespace App::Seasons {

void ThematicView::OnCreated() { ApplyTheme(Shell::ThematicMode::IsThematicModeEnabled()); }

void ThematicButton::ApplyTheme(bool isThematic) {
  if (!isThematic) return;
  _button->Picture().SetSprite(_thematicDefault);
  _button->pressedSprite = _thematicPressed;
}

void ThematicSwitchView::ApplyTheme(bool isThematic) {
  if (!isThematic) return;
  for (const auto& object : _disableIfThematic) object->SetActive(false);
  for (const auto& object : _enableIfThematic) object->SetActive(true);
}

void MakeThematic(UI::Button& button, const std::string& sprite) {
  auto& view = button.Object().AddComponent<ThematicButton>();
  view._button = button;
  view._thematicDefault = UI::SpriteNamed(sprite + "Seasonal");
  view._thematicPressed = UI::SpriteNamed(sprite + "SeasonalPressed");
}

}  // namespace App::Seasons
