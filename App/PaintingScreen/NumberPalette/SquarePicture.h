#pragma once
#include <algorithm>

#include "App/Tools/ButtonPrefs.h"

namespace App::PaintingScreen {

// A framed square in the middle of the screen, between the buttons and a palette of numbers.
struct SquarePicture {
  static constexpr float FrameWidth = 17, Gap = 7;  // units of the interface

  // How much of the screen's height it may take, without its frame.
  static float ShareOfScreen() {
    constexpr float Most = 0.97f;  // the frame's line still fits in above
    const Engine::Vec2 screen = Toolkit::ScreenUtils::ScreenSizeUI();
    const float besideIt = Tools::ButtonPrefs::GetWidth() + Gap + FrameWidth;
    return std::min(Most, (screen.x - 2 * besideIt) / screen.y);
  }
};

}  // namespace App::PaintingScreen
