#include <SDL.h>
#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Input/Input.h"
#include "Input/WindowInput.h"

namespace Engine {
namespace {

class WindowInputTest : public testing::Test {
 protected:
  WindowInputTest() {
    WindowSettings::Current().headless = true;
    WindowInput::Current();
  }
  static void Report(Uint32 type, const std::function<void(SDL_Event&)>& fill) {
    SDL_Event event{};
    event.type = type;
    fill(event);
    Window::Current().systemEvent(event);
  }
  static void Step() { FrameLoop::Current().Step(0.02); }

  Engine::Run run_;
  Input& input_ = Input::Current();
};

TEST_F(WindowInputTest, AFingerOnTheGlassIsNoMouseAndGoesWithTheWindow) {
  Report(SDL_FINGERDOWN, [](SDL_Event& event) { event.tfinger.fingerId = 1234567; });
  Report(SDL_MOUSEBUTTONDOWN, [](SDL_Event& event) {
    event.button.which = SDL_TOUCH_MOUSEID;
    event.button.button = SDL_BUTTON_LEFT;
  });
  Step();
  ASSERT_EQ(input_.Touches().size(), 1u);
  Report(SDL_WINDOWEVENT, [](SDL_Event& event) { event.window.event = SDL_WINDOWEVENT_FOCUS_LOST; });
  Step();
  EXPECT_EQ(input_.Touches()[0].phase, TouchPhase::Canceled);
}

// Without its lock the number pad sends no text, so its digits are typed for it.
TEST_F(WindowInputTest, AKeyThatIsHeldTypesOnce) {
  for (const bool isRepeated : {false, true}) {
    Report(SDL_KEYDOWN, [&](SDL_Event& event) {
      event.key.keysym.scancode = SDL_SCANCODE_KP_7;
      event.key.repeat = isRepeated;
    });
    Report(SDL_TEXTINPUT, [](SDL_Event& event) { event.text.text[0] = 'x'; });
    Step();
    EXPECT_EQ(input_.TypedText(), isRepeated ? "" : "7x");
  }
}

TEST_F(WindowInputTest, TheWheelTurnsDownForWhatIsBelow) {
  Report(SDL_MOUSEWHEEL, [](SDL_Event& event) { event.wheel.preciseY = -1; });
  Step();
  EXPECT_EQ(input_.Mouse().scroll.y, -1);
}

}  // namespace
}  // namespace Engine
