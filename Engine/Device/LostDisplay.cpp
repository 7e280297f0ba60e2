#include "Device/LostDisplay.h"

#include <X11/Xlib.h>
#include <unistd.h>

#include "Device/AppLife.h"

namespace Engine {
namespace {

int SaveAndEnd(Display*) try {
  constexpr unsigned Patience = 20;  // seconds: a driver may wait for the lost display for ever
  alarm(Patience);
  PauseApp();
  _exit(0);
} catch (...) {
  _exit(1);
}

}  // namespace

void SaveWhenDisplayIsLost() { XSetIOErrorHandler(SaveAndEnd); }

}  // namespace Engine
