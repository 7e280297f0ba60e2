#include "App/SingleTouch/RecentTouchOnlyInputModule.h"
#include "Engine/UI/Screenful.h"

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

}  // namespace
}  // namespace App::SingleTouch
