#pragma once

union SDL_Event;

namespace Engine {

// A window that goes while the left button is down never hears of its release. SDL then takes the next press
// for a repetition and drops it, but still passes on X11's own report. This adds the press that it tells of.
class DroppedPress {
 public:
  DroppedPress();
  ~DroppedPress();
  DroppedPress(const DroppedPress&) = delete;

 private:
  static int Watch(void* self, SDL_Event* event);
  void Recover(const SDL_Event& event);

  bool isTakenForDown_ = false;
};

}  // namespace Engine
