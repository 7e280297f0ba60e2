#include "Toolkit/Screen/ScreenUtils.h"

#include <algorithm>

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

float GetAspectRatio() {
  const Vec2 size = ScreenSizeInPixels();
  return std::max(size.x, size.y) / std::min(size.x, size.y);
}

}  // namespace Toolkit::ScreenUtils
