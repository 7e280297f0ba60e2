#include "Graphics/Screen.h"

#include <string>
#include <utility>

#include "Core/Failure.h"

namespace Engine {
namespace {

bool IsPortrait(ScreenOrientation orientation) {
  return orientation == ScreenOrientation::Portrait || orientation == ScreenOrientation::PortraitUpsideDown;
}

// Where a part of the screen is once the device has been turned by a quarter.
Rect TurnedLeft(const Rect& area, Vec2 screen) {
  return {screen.y - area.Max().y, area.x, area.height, area.width};
}
Rect TurnedRight(const Rect& area, Vec2 screen) {
  return {area.y, screen.x - area.Max().x, area.height, area.width};
}

}  // namespace

ScreenOrientation Screen::Orientation() const {
  const bool isPortrait = height_ > width_;
  if (turned_ != ScreenOrientation::Unknown && IsPortrait(turned_) == isPortrait) return turned_;
  return isPortrait ? ScreenOrientation::Portrait : ScreenOrientation::LandscapeLeft;
}

void Screen::Turn(ScreenOrientation orientation) {
  if (orientation == ScreenOrientation::Unknown || orientation == ScreenOrientation::AutoRotation) return;
  const ScreenOrientation before = std::exchange(turned_, orientation);
  const bool wasPortrait = height_ > width_;
  if (IsPortrait(orientation) == wasPortrait) return;
  const bool isLeft = (wasPortrait ? orientation : before) != ScreenOrientation::LandscapeRight;
  if (safeArea_) safeArea_ = (isLeft == wasPortrait ? TurnedLeft : TurnedRight)(*safeArea_, Size());
  std::swap(width_, height_);
  changed();
}

void Screen::Set(int width, int height, float dpi) {
  if (width < 1 || height < 1)
    throw Failure("a screen can't have " + std::to_string(width) + "x" + std::to_string(height) + " pixels");
  if (width == width_ && height == height_ && dpi == dpi_) return;
  width_ = width;
  height_ = height;
  dpi_ = dpi;
  safeArea_.reset();
  changed();
}

}  // namespace Engine
