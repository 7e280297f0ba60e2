#include "App/Layout/ButtonPrefs.h"

namespace App::Layout {

float ButtonPrefs::GetPositionOffsetX() {
  using Toolkit::ScreenType;
  const ScreenType screen = Toolkit::ScreenUtils::GetScreenType();
  const bool isShort = screen == ScreenType::Tablet || screen == ScreenType::Phone;
  return (isShort ? 0.1055f : 0.1925f) * 1080;
}

}  // namespace App::Layout
