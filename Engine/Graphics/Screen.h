#pragma once
#include <algorithm>
#include <optional>

#include "Core/Event.h"
#include "Core/Maths.h"
#include "Core/Run.h"

namespace Engine {

// The platform's values.
enum class ScreenOrientation {
  Unknown,
  Portrait,
  PortraitUpsideDown,
  LandscapeLeft,
  LandscapeRight,
  AutoRotation,  // only to ask for: as the device is held
};

// The screen's pixels, from the bottom left. Tests set them as they like.
class Screen {
 public:
  static Screen& Current() { return OfRun<Screen>(); }

  int Width() const { return width_; }
  int Height() const { return height_; }
  Vec2 Size() const { return {float(width_), float(height_)}; }
  float Aspect() const { return float(width_) / float(height_); }
  float Dpi() const { return dpi_; }  // 0: unknown
  // As long a way of a finger as so many pixels are on an ordinary screen.
  float OnGlass(float pixels) const { return pixels * std::max(1.0f, dpi_ / 160); }

  bool canTurn = true;  // a phone's or a tablet's; a computer's stays as it is
  // Turning it swaps its sides where needed.
  ScreenOrientation Orientation() const;
  void Turn(ScreenOrientation orientation);

  // What cut-outs and round corners leave free: all of it, unless the device says otherwise.
  Rect SafeArea() const { return safeArea_.value_or(Rect{0, 0, float(width_), float(height_)}); }
  void SetSafeArea(Rect area) { safeArea_ = area; }

  void Set(int width, int height, float dpi);  // the safe area becomes all of it
  void Set(int width, int height) { Set(width, height, dpi_); }

  // The ways in which it may turn by itself when the device is turned.
  struct Rotations {
    bool portrait = true, portraitUpsideDown = true, landscapeLeft = true, landscapeRight = true;
    bool operator==(const Rotations&) const = default;
  };
  Rotations allowedRotations;

  Event<> changed;

 private:
  ScreenOrientation turned_ = ScreenOrientation::Unknown;
  int width_ = 1280, height_ = 800;
  float dpi_ = 160;
  std::optional<Rect> safeArea_;
};

}  // namespace Engine
