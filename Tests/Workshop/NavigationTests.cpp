#include <gtest/gtest.h>

#include <utility>

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Input/Input.h"
#include "Scene/Scenes.h"
#include "Workshop/Behaviours/SystemButtonBack.h"

namespace Workshop {
namespace {

using namespace Engine;

TEST(NavigationTest, TheBackKeyIsHeardOnceInSixTenthsOfASecond) {
  const Engine::Run run;
  Input::Current();
  int presses = 0;
  auto& back = Scenes::Current().Persistent().AddChild("Back").AddComponent<SystemButtonBack>();
  back.disableObj = false;
  back.onBack.Add({back, [&] { ++presses; }});
  const auto press = [&](double after) {
    FrameLoop::Current().Step(after / 2);
    FrameLoop::Current().Step(after / 2);
    Input::Current().KeyDown(Key::Back);
    FrameLoop::Current().Step(0.01);
    Input::Current().KeyUp(Key::Back);
    return std::exchange(presses, 0);
  };
  EXPECT_EQ(press(0.5), 0);
  EXPECT_EQ(press(0.2), 1);
  EXPECT_EQ(press(0.3), 0);
  back.disableObj = true;
  EXPECT_EQ(press(0.6), 1);
  EXPECT_EQ(press(0.6), 0);
}

}  // namespace
}  // namespace Workshop
