#include "Device/LostDisplay.h"

#include <unistd.h>
#include <wayland-client-core.h>

#include "Async/FrameLoop.h"
#include "Device/AppLife.h"
#include "Graphics/SystemWindow.h"

namespace Engine {
namespace {

[[noreturn]] void SaveAndEnd() try {
  constexpr unsigned Patience = 20;  // seconds: a driver may wait for the lost display for ever
  alarm(Patience);
  PauseApp();
  _exit(0);
} catch (...) {
  _exit(1);
}

bool isWindowGone = false;

// Without this handler, any request that the X server refuses ends the process. The handler must not send any
// itself.
int GoOn(Display*, XErrorEvent* error) {
  const SDL_SysWMinfo window = SystemWindow();
  const bool isOurs = window.subsystem == SDL_SYSWM_X11 && window.info.x11.window == error->resourceid;
  if (isOurs && (error->error_code == BadWindow || error->error_code == BadDrawable)) isWindowGone = true;
  return 0;
}

}  // namespace

LostDisplay::LostDisplay() {
  XSetErrorHandler(GoOn);
  XSetIOErrorHandler([](Display*) -> int { SaveAndEnd(); });
  FrameLoop::Current().At(Phase::Input).Add(*this, &LostDisplay::EndIfLost);
}

void LostDisplay::EndIfLost() {
  const SDL_SysWMinfo window = SystemWindow();
  const bool isServerGone =
      window.subsystem == SDL_SYSWM_WAYLAND && wl_display_get_error(window.info.wl.display) != 0;
  if (isWindowGone || isServerGone) SaveAndEnd();
}

}  // namespace Engine
