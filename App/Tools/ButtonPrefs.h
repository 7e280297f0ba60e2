#pragma once
#include "Toolkit/Screen/ScreenUtils.h"

namespace App::Tools {

// Buttons at the sides of a painting screen.
struct ButtonPrefs {
  // How far side buttons rest from the screen's edge, in units of the interface; beyond it when hidden.
  static float GetPositionOffsetX();
  static float GetSize() { return Toolkit::ScreenUtils::FingerSizeUI(168); }
  // How much of the screen's side they need.
  static float GetWidth() { return GetPositionOffsetX() + GetSize() / 2; }
};

}  // namespace App::Tools
