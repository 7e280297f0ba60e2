#include "App/SingleTouch/RecentTouchOnlyInputModule.h"
#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Input/Raycaster.h"

namespace App::SingleTouch {
namespace {

class Interrupter : public Component, public IInputInteractionHandler {
 public:
  int interruptions = 0;
  void OnUIInteraction() override { ++interruptions; }
};

class SingleTouchTest : public UI::UITest {
 protected:
  SingleTouchTest() {
    EventSystem::Current()->SetEnabled(false);
    events_ = AddSingleTouchEvents(Scenes::Current().Persistent());
    interrupter_ = events_->Object().AddComponent<Interrupter>();
    button_ = UI::AddButton(*canvas_, "Button");
    button_->Clicked.Add(*button_, [this] { ++clicks_; });
  }
  RecentTouchOnlyInput& Input() { return events_->Object().Get<RecentTouchOnlyInput>(); }
  // A finger on the button, then another one elsewhere, then the first lifts.
  int ClicksWithSecondFingerAt(Vec2 place) {
    clicks_ = 0;
    ScriptedFinger second{2};
    finger_.Press(PlaceOf(*button_));
    Step();
    second.Press(place);
    Step();
    finger_.Lift();
    Step();
    second.Lift();
    Step(2);
    return clicks_;
  }

  Ref<EventSystem> events_;
  Ref<Interrupter> interrupter_;
  Ref<UI::Button> button_;
  int clicks_ = 0;
};

TEST_F(SingleTouchTest, TheLastFingerTakesTheFocus) {
  Tap(*button_);
  EXPECT_EQ(clicks_, 1);
  EXPECT_EQ(interrupter_->interruptions, 1);
  EXPECT_EQ(ClicksWithSecondFingerAt({10, 10}), 1) << "nothing is there";
  UI::AddImage(*canvas_, "Picture").Dock(UI::BottomLeft);
  EXPECT_EQ(ClicksWithSecondFingerAt({10, 10}), 0);
  Input()._cancelTouchIfNextInteractable = false;
  EXPECT_EQ(ClicksWithSecondFingerAt({1200, 700}), 0) << "wherever it is";
}

TEST_F(SingleTouchTest, AHandOnThePageSpoilsNoPress) {
  SceneObject& camera = Scenes::Current().Persistent().AddChild("Camera");
  camera.AddComponent<Camera>();
  camera.AddComponent<ColliderRaycaster>();
  auto& page = Scenes::Current().Persistent().AddChild("Page").AddComponent<BoxCollider>();
  page.SetSize({100, 100});
  EXPECT_EQ(ClicksWithSecondFingerAt({10, 10}), 0);
  events_->Object().Get<RecentTouchWithExceptions>().UpdateExceptionList({page});
  EXPECT_EQ(ClicksWithSecondFingerAt({10, 10}), 1);

  UI::AddImage(*canvas_, "Board above the page").Dock(UI::BottomLeft);
  EXPECT_EQ(ClicksWithSecondFingerAt({10, 10}), 0);
}

TEST_F(SingleTouchTest, FingersThatDrumAreAllHeard) {
  UI::Button& other = UI::AddButton(*canvas_, "Other").Dock(UI::BottomLeft);
  other.Clicked.Add(other, [this] { ++clicks_; });
  ScriptedFinger second{2};
  finger_.Press(PlaceOf(*button_));
  Step(2);
  finger_.Lift();
  second.Press(PlaceOf(other));  // in the same frame
  Step(2);
  second.Lift();
  Step(2);
  EXPECT_EQ(clicks_, 2);
}

TEST_F(SingleTouchTest, AFingerBesideEverythingDeselects) {
  Tap(*button_);
  EXPECT_TRUE(events_->Selected());
  ScriptedFinger second{2};
  second.Press({10, 10});
  Step(2);
  EXPECT_FALSE(events_->Selected());
}

}  // namespace
}  // namespace App::SingleTouch
