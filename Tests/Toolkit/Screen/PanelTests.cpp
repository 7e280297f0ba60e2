#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Toolkit/Screen/PanelTweens.h"
#include "Toolkit/Screen/ScreenUtils.h"

namespace Toolkit {
namespace {

using namespace Engine;

class PanelTest : public UI::UITest {
 protected:
  UI::Image& panel_ = UI::AddImage(*canvas_, "Panel").Size(300, 200);
};

TEST_F(PanelTest, SlidesInAndOut) {
  panel_.Hide();
  PanelTweens::ShowWithSlide(panel_.Object());
  EXPECT_EQ(panel_.Box().AnchoredPosition(), Vec2(-300, 0));
  Step(20);
  EXPECT_EQ(panel_.Box().AnchoredPosition(), Vec2(0, 0));
  PanelTweens::HideWithSlide(panel_.Object());
  Step(20);
  EXPECT_EQ(panel_.Box().AnchoredPosition(), Vec2(-300, 0));
  EXPECT_FALSE(panel_.Object().IsActive());
}

TEST_F(PanelTest, TheWorldAndTheInterfaceAreMeasuredOnTheSameScreen) {
  Scenes::Current().Persistent().AddChild("Camera").AddComponent<Camera>().size = 5;
  EXPECT_FLOAT_EQ(ScreenUtils::ScreenHeight(), 10);
  EXPECT_FLOAT_EQ(ScreenUtils::ScreenWidthUI(), 1920);
  EXPECT_FLOAT_EQ(ScreenUtils::GetScreenInWorldPoint(0, 1).y, 5);
}

}  // namespace
}  // namespace Toolkit
