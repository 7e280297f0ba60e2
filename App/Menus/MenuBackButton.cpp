#include "App/Menus/MenuBackButton.h"

#include "App/BackButton/IgnoresLeftoverTaps.h"
#include "App/Seasons/ThematicView.h"
#include "App/Shell/SafeArea.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::Menus {

using namespace Engine;

UI::Button& AddBackButton(UI::Parent screen) {
  const float size = Toolkit::ScreenUtils::FingerSizeUI(168);
  UI::Button& button = UI::AddButton(screen, "Back", "UI/ButtonBack").Size(size, size);
  button.Object().AddComponent<BackButton::IgnoresLeftoverTaps>();
  button.disabledTint = White;  // it looks the same while it ignores taps
  Seasons::MakeThematic(button, "UI/ButtonBack");
  return button.Dock(UI::TopLeft).At(Shell::FromLeftSide(40), -40);
}

}  // namespace App::Menus
