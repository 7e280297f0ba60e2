#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/DeviceKind.h"

namespace Toolkit {
namespace {

TEST(DeviceKind, EachPartOfTheAppHasItsOwnBounds) {
  const Engine::Run run;
  const auto Tablet = DeviceKind::Tablet, Phone = DeviceKind::Phone, LongPhone = DeviceKind::LongPhone;
  const struct {
    int width, height;
    float dpi;
    DeviceKind controls, menus, worlds, statistics;
  } cases[] = {
      {1080, 1080, 0, Tablet, Tablet, Tablet, Tablet},
      {1240, 800, 0, Tablet, Tablet, Tablet, Tablet},
      {800, 1240, 0, Tablet, Tablet, Tablet, Tablet},
      {2048, 1536, 400, Tablet, Tablet, Tablet, Phone},
      {1280, 800, 150, Phone, Tablet, Tablet, Tablet},
      {1610, 1000, 100, Phone, Tablet, Phone, Tablet},
      {1670, 1000, 100, Phone, Tablet, Phone, Tablet},
      {1671, 1000, 100, Phone, Phone, Phone, Tablet},
      {1710, 1000, 100, Phone, Phone, Phone, Phone},
      {2280, 1200, 0, Phone, Phone, Phone, Phone},
      {2160, 1080, 400, LongPhone, Phone, Phone, Phone},
      {1000, 2100, 400, LongPhone, Phone, LongPhone, Phone},
      {2101, 1000, 400, LongPhone, LongPhone, LongPhone, Phone},
  };
  for (const auto& test : cases) {
    SCOPED_TRACE(testing::Message() << test.width << "x" << test.height);
    Engine::Screen::Current().Set(test.width, test.height, test.dpi);
    EXPECT_EQ(DeviceKindFor::Controls(), test.controls);
    EXPECT_EQ(DeviceKindFor::Menus(), test.menus);
    EXPECT_EQ(DeviceKindFor::WorldsMenu(), test.worlds);
    EXPECT_EQ(DeviceKindFor::Statistics(), test.statistics);
  }
}

TEST(DeviceKind, AScreenThatCantBeTurnedIsATabletWhereParentsRead) {
  const Engine::Run run;
  Engine::Screen& screen = Engine::Screen::Current();
  screen.Set(1920, 1080, 400);
  for (const bool canTurn : {true, false}) {
    screen.canTurn = canTurn;
    const DeviceKind expected = canTurn ? DeviceKind::Phone : DeviceKind::Tablet;
    EXPECT_EQ(DeviceKindFor::FirstQuestions(), expected);
    EXPECT_EQ(DeviceKindFor::ParentsArea(), expected);
  }
}

}  // namespace
}  // namespace Toolkit
