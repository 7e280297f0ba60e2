#pragma once
#include <cmath>

#include "Core/Time.h"

namespace Workshop {

// Frames a second, smoothed: to be read once a frame.
class FrameRate {
 public:
  int Next() {
    _deltaTime += (Engine::Time::Current().delta - _deltaTime) * 0.1;
    return _deltaTime > 0 ? int(std::ceil(1 / _deltaTime)) : 0;
  }

 private:
  double _deltaTime = 0;
};

}  // namespace Workshop
