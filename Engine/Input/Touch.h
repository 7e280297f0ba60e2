#pragma once
#include "Core/Maths.h"

namespace Engine {

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };

struct Touch {
  int fingerId = -1;
  TouchPhase phase = TouchPhase::Began;
  Vec2 position;  // screen pixels
  Vec2 delta;     // since the last frame

  bool IsOver() const { return phase == TouchPhase::Ended || phase == TouchPhase::Canceled; }
};

}  // namespace Engine
