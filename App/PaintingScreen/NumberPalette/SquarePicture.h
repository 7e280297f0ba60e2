#pragma once
#include <algorithm>

#include "App/Tools/ButtonPrefs.h"

namespace App::PaintingScreen {

// A framed square in the middle of the screen, between the buttons and a palette of numbers.
struct SquarePicture {
  static constexpr float FrameWidth = 24;  // units of the interface

  // How much of the screen's height it may take, without its frame.
  static float ShareOfScreen() {
    constexpr float Most = 0.97f;
    const Engine::Vec2 screen = Toolkit::ScreenUtils::ScreenSizeUI();
    return std::min(Most, (screen.x - 2 * (Tools::ButtonPrefs::GetWidth() + FrameWidth)) / screen.y);
  }
};

}  // namespace App::PaintingScreen
