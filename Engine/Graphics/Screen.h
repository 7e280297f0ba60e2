#pragma once
#include "Core/Event.h"
#include "Core/Maths.h"
#include "Core/Run.h"

namespace Engine {

// The screen's pixels, from the bottom left. Tests set them as they like.
class Screen {
 public:
  static Screen& Current() { return OfRun<Screen>(); }

  int Width() const { return width_; }
  int Height() const { return height_; }
  Vec2 Size() const { return {float(width_), float(height_)}; }
  float Aspect() const { return float(width_) / float(height_); }
  float Dpi() const { return dpi_; }  // 0: unknown

  void Set(int width, int height, float dpi);
  void Set(int width, int height) { Set(width, height, dpi_); }

  Event<> Changed;

 private:
  int width_ = 1280, height_ = 800;
  float dpi_ = 160;
};

}  // namespace Engine
