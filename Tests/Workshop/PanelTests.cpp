#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Workshop/Behaviours/DimensionsChangeChecker.h"
#include "Workshop/Motion/PanelMoves.h"
#include "Workshop/Services/ScreenMeasures.h"

namespace Workshop {
namespace {

using namespace Engine;

class PanelTest : public UI::UITest {
 protected:
  UI::Image& panel_ = UI::AddImage(*canvas_, "Panel").Size(300, 200);
};

TEST_F(PanelTest, GrowsAndShrinks) {
  ShowWithScale(panel_.Object());
  EXPECT_EQ(panel_.Place().LocalScale(), Vec2(0, 0));
  Step(20);
  EXPECT_EQ(panel_.Place().LocalScale(), Vec2(1, 1));
  HideWithScale(panel_.Object());
  Step(20);
  EXPECT_EQ(panel_.Place().LocalScale(), Vec2(1, 1));
  EXPECT_FALSE(panel_.Object().IsActive());
}

TEST_F(PanelTest, ShuffledOnesKeepThePlacesBetweenThem) {
  std::vector<Ref<SceneObject>> items;
  for (int i = 0; i < 5; ++i) items.push_back(UI::AddImage(*canvas_, "Card").At(100 * float(i), 0).Object());
  ShuffleAnimation(items, 3, 0.2f, Ease::Linear);
  Step(60);
  std::vector<float> places;
  for (const auto& item : items) places.push_back(item->Place().LocalPosition().x);
  EXPECT_THAT(places, testing::UnorderedElementsAre(0, 100, 200, 300, 400));
}

TEST_F(PanelTest, ChangesOfTheWindowAreToldAtMostTwiceASecond) {
  auto& checker = canvas_->Object().AddComponent<DimensionsChangeChecker>();
  int changes = 0;
  checker.onDimensionsChange.Add(checker, [&] { ++changes; });
  Step(31);
  for (const int width : {1000, 1100, 1200}) {
    Screen::Current().Set(width, 720);
    Step();
  }
  EXPECT_EQ(changes, 1);
}

TEST_F(PanelTest, UnitsOfTheWorldBecomeThoseOfTheInterface) {
  Scenes::Current().Persistent().AddChild("Camera").AddComponent<Camera>().size = 5;
  EXPECT_FLOAT_EQ(ScreenMeasures::PointsToPixels(2.0f), 216);
  EXPECT_FLOAT_EQ(ScreenMeasures::PixelsToPoints(216.0f), 2);
}

}  // namespace
}  // namespace Workshop
