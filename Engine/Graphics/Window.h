#pragma once
#include <string>

#include "Core/Event.h"
#include "Core/Maths.h"
#include "Core/Tracked.h"

union SDL_Event;
struct SDL_Window;

namespace Engine {

// To be set before anything is drawn.
struct WindowSettings {
  std::string title;
  bool headless = false;  // without a display, for tests

  static WindowSettings& Current();
};

// The run's window with its OpenGL ES 3.1 context, made at first use. Its size is the Screen's.
class Window : public Tracked {
 public:
  Window();
  ~Window() override;
  static Window& Current();

  bool IsHeadless() const { return headless_; }
  // A place of the window system, from the top left, in the screen's pixels.
  Vec2 ToScreen(Vec2 point) const;
  void BringToFront();
  void Minimize();
  // Shows a finished picture.
  void Show(unsigned framebuffer, int width, int height);

  // Everything that the window system reports, in the frame's Input phase.
  Event<const SDL_Event&> SystemEvent;

 private:
  void Open();
  void Close();
  void PollEvents();
  void FollowSize();
  void FollowScreen();  // which was turned

  bool headless_ = false;
  SDL_Window* window_ = nullptr;
  void* context_ = nullptr;
};

}  // namespace Engine
