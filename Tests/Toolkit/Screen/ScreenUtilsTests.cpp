#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace Toolkit {
namespace {

using ScreenMeasures = Engine::UI::UITest;

TEST_F(ScreenMeasures, TheWorldAndTheInterfaceAreMeasuredOnTheSameScreen) {
  Engine::Scenes::Current().Persistent().AddChild("Camera").AddComponent<Engine::Camera>().size = 5;
  EXPECT_FLOAT_EQ(ScreenUtils::ScreenHeight(), 10);
  EXPECT_FLOAT_EQ(ScreenUtils::ScreenWidthUI(), 1920);
  EXPECT_FLOAT_EQ(ScreenUtils::GetScreenInWorldPoint(0, 1).y, 5);
}

}  // namespace
}  // namespace Toolkit
