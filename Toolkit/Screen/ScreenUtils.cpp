#include "Toolkit/Screen/ScreenUtils.h"

#include <algorithm>
#include <cmath>

#include "Core/Failure.h"
#include "Graphics/Camera.h"
#include "Graphics/Screen.h"

namespace Toolkit::ScreenUtils {
namespace {

using Engine::Camera, Engine::Screen;

float PixelsPerPoint() { return ScreenSizeUI().y / ScreenSize().y; }

}  // namespace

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
float ConstantValueUI(float multiplier) {
  const Vec2 size = ScreenSizeUI() * multiplier;
  return std::min(size.x, size.y);
}

Vec2 ScreenSize() {
  const Camera* camera = Camera::Main();
  if (!camera) throw Engine::Failure("the screen has no size in the world without a main camera");
  return camera->ToWorld(ScreenSizeInPixels()) * 2;
}
float ScreenWidth(float multiplier) { return ScreenSize().x * multiplier; }
float ScreenHeight(float multiplier) { return ScreenSize().y * multiplier; }
float ConstantValue(float multiplier) {
  const Vec2 size = ScreenSize() * multiplier;
  return std::min(size.x, size.y);
}

Vec3 GetScreenInWorldPoint(float x, float y) { return Vec2{x - 0.5f, y - 0.5f} * ScreenSize(); }
Vec3 GetUIScreenPosition(float x, float y) { return ScreenSizeInPixels() * Vec2{x, y}; }

float PointsToPixels(float points) { return points * PixelsPerPoint(); }
Vec2 PointsToPixels(Vec2 value) { return value * PixelsPerPoint(); }
Vec3 PointsToPixels(Vec3 value) { return value * PixelsPerPoint(); }
float PixelsToPoints(float pixels) { return pixels / PixelsPerPoint(); }
Vec2 PixelsToPoint(Vec2 value) { return value / PixelsPerPoint(); }
Vec3 PixelsToPoint(Vec3 value) {
  return {PixelsToPoints(value.x), PixelsToPoints(value.y), PixelsToPoints(value.z)};
}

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
bool IsPhone() { return GetScreenType() == ScreenType::Phone; }
bool IsLongPhone() { return GetScreenType() == ScreenType::LongPhone; }
float GetLongPhonePaddingUI() { return ScreenSizeUI().y * 0.08f; }
float GetLongPhonePadding() { return ScreenSize().y * 0.08f; }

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
