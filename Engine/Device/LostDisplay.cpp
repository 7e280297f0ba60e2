#include "Device/LostDisplay.h"

#include <SDL.h>
#include <SDL_syswm.h>
#include <unistd.h>
#include <wayland-client-core.h>

#include "Async/FrameLoop.h"
#include "Device/AppLife.h"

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

}  // namespace

LostDisplay::LostDisplay() {
  XSetIOErrorHandler([](Display*) -> int { SaveAndEnd(); });
  FrameLoop::Current().At(Phase::Input).Add(*this, &LostDisplay::EndIfLost);
}

void LostDisplay::EndIfLost() {
  SDL_SysWMinfo info{};
  SDL_VERSION(&info.version);
  SDL_GetWindowWMInfo(SDL_GL_GetCurrentWindow(), &info);
  if (info.subsystem == SDL_SYSWM_WAYLAND && wl_display_get_error(info.info.wl.display) != 0) SaveAndEnd();
}

}  // namespace Engine
