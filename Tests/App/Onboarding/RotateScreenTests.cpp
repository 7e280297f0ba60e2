#include <gtest/gtest.h>

#include "App/Onboarding/RotateScreenService.h"
#include "Async/FrameLoop.h"

namespace App::Onboarding {
namespace {

TEST(RotateScreenTest, ChoosesHowAScreenIsHeld) {
  using enum ScreenOrientation;
  const struct {
    DeviceKind type;
    ScreenOrientation held, target;
  } cases[] = {
      {DeviceKind::Tablet, LandscapeRight, LandscapeRight},
      {DeviceKind::Tablet, Portrait, LandscapeLeft},
      {DeviceKind::LongPhone, LandscapeLeft, Portrait},
      {DeviceKind::Phone, PortraitUpsideDown, PortraitUpsideDown},
  };
  for (const auto& test : cases)
    EXPECT_EQ(RotateScreenService::GetTargetOrientation(test.type, test.held), test.target);
}

TEST(RotateScreenTest, TurnsTheScreenAndBack) {
  const Engine::Run run;
  Screen& screen = Screen::Current();
  screen.Set(2400, 1080);
  RotateScreenService rotation;
  ScreenOrientation target;
  ASSERT_TRUE(RotateScreenService::NeedChangeOrientation(Toolkit::DeviceKindFor::FirstQuestions(), target));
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
}  // namespace App::Onboarding
