#include "Graphics/Screen.h"

#include <string>

#include "Core/Failure.h"

namespace Engine {
namespace {

bool IsPortrait(ScreenOrientation orientation) {
  return orientation == ScreenOrientation::Portrait || orientation == ScreenOrientation::PortraitUpsideDown;
}

}  // namespace

ScreenOrientation Screen::Orientation() const {
  const bool isPortrait = height_ > width_;
  if (turned_ != ScreenOrientation::Unknown && IsPortrait(turned_) == isPortrait) return turned_;
  return isPortrait ? ScreenOrientation::Portrait : ScreenOrientation::LandscapeLeft;
}

void Screen::Turn(ScreenOrientation orientation) {
  if (orientation == ScreenOrientation::Unknown || orientation == ScreenOrientation::AutoRotation) return;
  const bool mustSwap = IsPortrait(orientation) != IsPortrait(Orientation());
  turned_ = orientation;
  if (mustSwap) Set(height_, width_);
}

void Screen::Set(int width, int height, float dpi) {
  if (width < 1 || height < 1)
    throw Failure("a screen can't have " + std::to_string(width) + "x" + std::to_string(height) + " pixels");
  if (width == width_ && height == height_ && dpi == dpi_) return;
  width_ = width;
  height_ = height;
  dpi_ = dpi;
  safeArea_.reset();
  Changed();
}

}  // namespace Engine
