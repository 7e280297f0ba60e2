#include "App/ForParents/Layout/PanelTweens.h"
#include "Engine/UI/Screenful.h"

namespace App::ForParents {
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

}  // namespace
}  // namespace App::ForParents
