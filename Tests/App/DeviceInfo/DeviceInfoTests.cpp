#include <gtest/gtest.h>

#include "App/DeviceInfo/RotateScreenService.h"
#include "Async/FrameLoop.h"

namespace App::DeviceInfo {
namespace {

TEST(DeviceInfoTest, KnowsDevicesByTheirShape) {
  const Engine::Run run;
  const struct {
    int width, height;
    DeviceType type;
  } cases[] = {
      {1670, 1000, DeviceType::Tablet}, {1671, 1000, DeviceType::Standard},
      {1080, 1080, DeviceType::Tablet}, {1000, 2100, DeviceType::Standard},
      {2101, 1000, DeviceType::Long},
  };
  for (const auto& test : cases) {
    Screen::Current().Set(test.width, test.height);
    EXPECT_EQ(CurrentDeviceType(), test.type) << test.width << "x" << test.height;
  }
  Screen::Current().canTurn = false;
  EXPECT_EQ(CurrentDeviceType(), DeviceType::Tablet);
}

TEST(DeviceInfoTest, ChoosesHowAScreenIsHeld) {
  using enum ScreenOrientation;
  const struct {
    DeviceType type;
    ScreenOrientation held, target;
  } cases[] = {
      {DeviceType::Tablet, LandscapeRight, LandscapeRight},
      {DeviceType::Tablet, Portrait, LandscapeLeft},
      {DeviceType::Long, LandscapeLeft, Portrait},
      {DeviceType::Standard, PortraitUpsideDown, PortraitUpsideDown},
  };
  for (const auto& test : cases)
    EXPECT_EQ(RotateScreenService::GetTargetOrientation(test.type, test.held), test.target);
}

TEST(DeviceInfoTest, TurnsTheScreenAndBack) {
  const Engine::Run run;
  Screen& screen = Screen::Current();
  screen.Set(2400, 1080);
  RotateScreenService rotation;
  ScreenOrientation target;
  ASSERT_TRUE(RotateScreenService::NeedChangeOrientation(CurrentDeviceType(), target));
  const Task<> turn = rotation.ChangeOrientationAsync(target);
  EXPECT_EQ(screen.Size(), Vec2(1080, 2400));
  EXPECT_FALSE(screen.allowedRotations.landscapeLeft);
  EXPECT_FALSE(turn.IsFinished());
  FrameLoop::Current().Step(0.25);
  EXPECT_TRUE(turn.IsFinished());
  const Task<> back = rotation.RevertOrientationAsync();
  EXPECT_EQ(screen.Size(), Vec2(2400, 1080));
  FrameLoop::Current().Step(0.25);
  EXPECT_FALSE(rotation.NeedRevertOrientation());
}

}  // namespace
}  // namespace App::DeviceInfo
