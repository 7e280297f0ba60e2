#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Scene/Templates.h"
#include "Workshop/MenuScroll/TestScroll.h"

namespace Workshop {
namespace {

using testing::ElementsAre;

struct HeardScroll : TestScroll {
  std::vector<std::string> heard;
  void OnItemPressed(SceneObject* item) override { heard.push_back("pressed " + item->Name()); }
  void OnItemReleased(SceneObject* item) override { heard.push_back(item ? "released" : "left"); }
  void OnItemClicked(SceneObject*) override { heard.push_back("clicked"); }
};

// Seven items of 300 units, 400 from one to the next, on a screen of 1280 x 720.
class MenuScrollTest : public UI::UITest {
 protected:
  static constexpr float ItemStep = 400 * 720 / 1080.0f;

  MenuScrollTest() {
    SceneObject& root = Scenes::Current().Persistent();
    root.AddChild("Camera").AddComponent<Camera>();
    Templates::Current().Define("Item",
                                [](SceneObject& item) { item.AddComponent<UI::Image>().Size(300, 300); });
    menu_ = &UI::AddCanvas(root, "Menu").Object().AddComponent<HeardScroll>();
    menu_->menuItem = "Item";
    Step(2);
  }
  std::string InCentre() const {
    const auto* item = menu_->GetCurrentObjectInCenter();
    const Vec2 place = Camera::Main()->ToScreen(item->Place().Position().XY());
    return (place - Middle).Length() < 1 ? item->Name() : "not there yet";
  }
  std::string AfterSwipe(float way, int restingFrames) {
    finger_.Press(Middle);
    Step();
    for (const float share : {0.25f, 0.5f, 0.75f, 1.0f}) {
      finger_.MoveTo(Middle + Vec2{way * share, 0});
      Step();
    }
    Step(restingFrames);
    finger_.Lift();
    Step(90);
    return InCentre();
  }

  static constexpr Vec2 Middle{640, 360};
  HeardScroll* menu_ = nullptr;
};

TEST_F(MenuScrollTest, ComesToRestAtAnItemAndGoesRound) {
  EXPECT_EQ(InCentre(), "1");
  EXPECT_EQ(menu_->GetPreviousObjectToCenter()->Name(), "7");
  EXPECT_EQ(AfterSwipe(-ItemStep * 0.8f, 40), "2");
  EXPECT_EQ(AfterSwipe(ItemStep * 1.9f, 40), "7");
  EXPECT_EQ(AfterSwipe(ItemStep * 0.8f, 0), "4") << "a quick one goes on";
}

TEST_F(MenuScrollTest, OnlyTheItemInTheMiddleIsChosen) {
  Tap(Middle);
  EXPECT_THAT(menu_->heard, ElementsAre("pressed 1", "released", "clicked"));
  menu_->heard.clear();
  Tap(Middle + Vec2{ItemStep, 0});
  Step(90);
  EXPECT_EQ(InCentre(), "2");
  EXPECT_THAT(menu_->heard, ElementsAre());
  menu_->SetTouchEnabled(false);
  Tap(Middle);
  EXPECT_THAT(menu_->heard, ElementsAre());
}

TEST_F(MenuScrollTest, ASecondFingerChangesNothing) {
  ScriptedFinger second(2);
  finger_.Press(Middle);
  Step();
  second.Press(Middle + Vec2{ItemStep, 0});
  Step();
  second.MoveTo(Middle + Vec2{-ItemStep, 0});
  Step();
  second.Lift();
  finger_.Lift();
  Step(90);
  EXPECT_EQ(InCentre(), "1");
  EXPECT_EQ(menu_->heard.back(), "clicked");
}

TEST_F(MenuScrollTest, GoesWhereItIsTold) {
  menu_->ScrollToItem(menu_->GetObjectRelativeToCenter(2), true, 0.2f);
  Step(90);
  EXPECT_EQ(InCentre(), "3");
  menu_->ScrollToItem(nullptr, false, 0);
  EXPECT_EQ(InCentre(), "3");
  EXPECT_EQ(menu_->GetObjectRelativeToCenter(10), nullptr);
}

}  // namespace
}  // namespace Workshop
