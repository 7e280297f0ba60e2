#include "Graphics/DroppedPress.h"

#include <SDL.h>
#include <SDL_syswm.h>

namespace Engine {

DroppedPress::DroppedPress() { SDL_EventState(SDL_SYSWMEVENT, SDL_ENABLE); }

void DroppedPress::Recover(SDL_Event& event) {
  const bool isButton = event.type == SDL_MOUSEBUTTONDOWN || event.type == SDL_MOUSEBUTTONUP;
  if (isButton && event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
    isTakenForDown_ = event.button.state == SDL_PRESSED;
  if (!isTakenForDown_ || event.type != SDL_SYSWMEVENT || event.syswm.msg->subsystem != SDL_SYSWM_X11) return;
  const XButtonEvent report = event.syswm.msg->msg.x11.event.xbutton;
  if (report.type != ButtonPress || report.button != Button1) return;
  event.button = {.type = SDL_MOUSEBUTTONDOWN,
                  .button = SDL_BUTTON_LEFT,
                  .state = SDL_PRESSED,
                  .x = report.x,
                  .y = report.y};
}

}  // namespace Engine
