#include "App/Seasons/ThematicView.h"

#include "App/Shell/ThematicMode.h"

namespace App::Seasons {

void ThematicView::OnCreated() { ApplyTheme(Shell::ThematicMode::IsThematicModeEnabled()); }

void ThematicButton::ApplyTheme(bool isThematic) {
  if (!isThematic) return;
  button->Picture().SetSprite(thematicDefault);
  button->pressedSprite = thematicPressed;
}

void ThematicSwitchView::ApplyTheme(bool isThematic) {
  if (!isThematic) return;
  for (const auto& object : disableIfThematic) object->SetActive(false);
  for (const auto& object : enableIfThematic) object->SetActive(true);
}

void MakeThematic(UI::Button& button, const std::string& sprite) {
  auto& view = button.Object().AddComponent<ThematicButton>();
  view.button = button;
  view.thematicDefault = UI::SpriteNamed(sprite + "Seasonal");
  view.thematicPressed = UI::SpriteNamed(sprite + "SeasonalPressed");
}

}  // namespace App::Seasons
