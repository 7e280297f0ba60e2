#pragma once
#include <SDL.h>
#include <SDL_syswm.h>

namespace Engine {

// The window as X11 or Wayland know it.
SDL_SysWMinfo SystemWindow();
// In front of the others and with the focus, wherever it was. Only X11 lets a window ask for that.
void ActivateSystemWindow();

}  // namespace Engine
