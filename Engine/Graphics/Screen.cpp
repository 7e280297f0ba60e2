#include "Graphics/Screen.h"

#include <string>

#include "Core/Failure.h"

namespace Engine {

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
