#pragma once
#include "Core/Tracked.h"

namespace Engine {

// The display may go at any moment, as it does when the user logs out; its window may go first. An X
// server's library ends the process then; a Wayland server's events may be waited for without end. So what
// a pause saves is saved, and the process ends. To be made before the window, so as to look first in each
// frame.
class LostDisplay : public Tracked {
 public:
  LostDisplay();
  void EndIfLost();  // before events are asked for
};

}  // namespace Engine
