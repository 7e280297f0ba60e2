#include "Toolkit/Screen/ScreenUtils.h"

#include <algorithm>
#include <cmath>

#include "Core/Failure.h"
#include "Graphics/Camera.h"
#include "Graphics/Screen.h"

namespace Toolkit::ScreenUtils {

using Engine::Camera, Engine::Screen;

Vec2 ScreenSizeInPixels() { return Screen::Current().Size(); }
float ScreenWidthInPixels() { return ScreenSizeInPixels().x; }
float ScreenHeightInPixels() { return ScreenSizeInPixels().y; }

Vec2 ScreenSizeUI(float canvasHeight) {
  const Vec2 pixels = ScreenSizeInPixels();
  return canvasHeight / pixels.y * pixels;
}
float ScreenWidthUI(float multiplier, float canvasHeight) {
  return ScreenSizeUI(canvasHeight).x * multiplier;
}
float ScreenHeightUI(float multiplier, float canvasHeight) {
  return ScreenSizeUI(canvasHeight).y * multiplier;
}

Vec2 ScreenSize() {
  const Camera* camera = Camera::Main();
  if (!camera) throw Engine::Failure("the screen has no size in the world without a main camera");
  return camera->ToWorld(ScreenSizeInPixels()) * 2;
}
float ScreenHeight(float multiplier) { return ScreenSize().y * multiplier; }

Vec3 GetScreenInWorldPoint(float x, float y) { return Vec2{x - 0.5f, y - 0.5f} * ScreenSize(); }

float FingerSizeUI(float usual) {
  constexpr float Inches = 11 / 25.4f, LargestUI = 190;
  const float smallest = Inches * Screen::Current().Dpi() * ScreenSizeUI().y / ScreenHeightInPixels();
  return std::max(usual, std::min(smallest, LargestUI));
}

ScreenType GetScreenType() {
  const double ratio = GetAspectRatio();
  return ratio < 1.55 ? ScreenType::Tablet : ratio > 1.9 ? ScreenType::LongPhone : ScreenType::Phone;
}
bool IsTablet() { return GetScreenType() == ScreenType::Tablet; }
bool IsLongPhone() { return GetScreenType() == ScreenType::LongPhone; }

float DeviceDiagonalSizeInInches() {
  const float dpi = Screen::Current().Dpi();
  return dpi > 0 ? (ScreenSizeInPixels() / dpi).Length() : INFINITY;
}
float GetAspectRatio() {
  const Vec2 size = ScreenSizeInPixels();
  return std::max(size.x, size.y) / std::min(size.x, size.y);
}
ScreenType GetDeviceType() {
  const bool isLarge = DeviceDiagonalSizeInInches() > 6.5f;
  return isLarge && GetAspectRatio() < 1.71f ? ScreenType::Tablet : ScreenType::Phone;
}
bool IsThisPhone() { return GetDeviceType() == ScreenType::Phone; }

}  // namespace Toolkit::ScreenUtils
