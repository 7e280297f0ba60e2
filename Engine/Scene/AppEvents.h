#pragma once
#include "Core/Event.h"
#include "Core/Run.h"

namespace Engine {

// What the device tells the app about itself. The device layer raises them, on the main thread.
struct AppEvents {
  Event<> paused;
  Event<> resumed;
  Event<bool> focusChanged;
  Event<> quitting;
  bool isSavingAll = false;  // all is being saved now, and there may be no other frame to wait for

  static AppEvents& Current() { return OfRun<AppEvents>(); }
};

}  // namespace Engine
