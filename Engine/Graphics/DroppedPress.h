#pragma once

union SDL_Event;

namespace Engine {

// A window that goes while the left button is down never hears of its release. SDL then takes the next press
// for a repetition and drops it, but still passes on X11's own report. This turns that report into the press.
class DroppedPress {
 public:
  DroppedPress();
  void Recover(SDL_Event& event);  // to be shown every event

 private:
  bool isTakenForDown_ = false;
};

}  // namespace Engine
