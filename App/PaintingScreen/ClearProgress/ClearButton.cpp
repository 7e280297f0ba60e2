#include "App/PaintingScreen/ClearProgress/ClearButton.h"

namespace App::PaintingScreen {

void ClearButton::Init() { Object().Get<UI::Button>().OnClick(*this, &ClearButton::HandleClick); }

void ClearButton::HandleClick() {
  _commonSounds->PlaySound_BackTap();
  onClick();
}

void ClearButton::Show(bool withAnimation) {
  if (!std::exchange(_isVisible, true)) LeftButton::Show(withAnimation);
}

void ClearButton::Hide(bool withAnimation) {
  if (std::exchange(_isVisible, false)) LeftButton::Hide(withAnimation);
}

}  // namespace App::PaintingScreen
