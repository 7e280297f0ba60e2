#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace Toolkit {
namespace {

TEST(ScreenUtils, KnowsTheKindOfScreen) {
  const Engine::Run run;
  const auto Tablet = ScreenType::Tablet, Phone = ScreenType::Phone, LongPhone = ScreenType::LongPhone;
  const struct {
    int width, height;
    float dpi;
    ScreenType screen, device;
  } cases[] = {
      {1240, 800, 0, Tablet, Tablet},   {800, 1240, 0, Tablet, Tablet},      {1280, 800, 150, Phone, Tablet},
      {2280, 1200, 0, Phone, Phone},    {2160, 1080, 400, LongPhone, Phone}, {1710, 1000, 100, Phone, Phone},
      {1709, 1000, 100, Phone, Tablet}, {2048, 1536, 400, Tablet, Phone},
  };
  for (const auto& test : cases) {
    Engine::Screen::Current().Set(test.width, test.height, test.dpi);
    EXPECT_EQ(ScreenUtils::GetScreenType(), test.screen) << test.width << "x" << test.height;
    EXPECT_EQ(ScreenUtils::GetDeviceType(), test.device) << test.width << "x" << test.height;
  }
}

using ScreenMeasures = Engine::UI::UITest;

TEST_F(ScreenMeasures, TheWorldAndTheInterfaceAreMeasuredOnTheSameScreen) {
  Engine::Scenes::Current().Persistent().AddChild("Camera").AddComponent<Engine::Camera>().size = 5;
  EXPECT_FLOAT_EQ(ScreenUtils::ScreenHeight(), 10);
  EXPECT_FLOAT_EQ(ScreenUtils::ScreenWidthUI(), 1920);
  EXPECT_FLOAT_EQ(ScreenUtils::GetScreenInWorldPoint(0, 1).y, 5);
}

}  // namespace
}  // namespace Toolkit
