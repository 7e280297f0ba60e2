#include <gtest/gtest.h>

#include "Core/Run.h"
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

}  // namespace
}  // namespace Toolkit
