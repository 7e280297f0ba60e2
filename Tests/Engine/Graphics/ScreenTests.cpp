#include <gtest/gtest.h>

#include "Graphics/Screen.h"

namespace Engine {
namespace {

TEST(ScreenTest, ACutOutTurnsWithTheDevice) {
  const struct {
    ScreenOrientation held;
    Rect upright;
  } cases[] = {
      {ScreenOrientation::LandscapeLeft, {0, 0, 1080, 2290}},
      {ScreenOrientation::LandscapeRight, {0, 110, 1080, 2290}},
  };
  for (const auto& [held, upright] : cases) {
    const Engine::Run run;
    Screen& screen = Screen::Current();
    screen.Set(2400, 1080);
    screen.Turn(held);
    screen.SetSafeArea({110, 0, 2290, 1080});
    screen.Turn(ScreenOrientation::Portrait);
    EXPECT_EQ(screen.SafeArea(), upright);
    screen.Turn(held);
    EXPECT_EQ(screen.SafeArea(), (Rect{110, 0, 2290, 1080}));
  }
}

}  // namespace
}  // namespace Engine
