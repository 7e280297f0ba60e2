#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Physics/Physics.h"

namespace Engine::UI {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class ControlTest : public UITest {
 protected:
  Button& AddCounted(Parent parent, const std::string& name) {
    return AddButton(parent, name).Size(200, 100).OnClick(*canvas_, [this, name] {
      clicked_.push_back(name);
    });
  }
  std::vector<std::string> Clicked() { return std::exchange(clicked_, {}); }

  std::vector<std::string> clicked_;
};

TEST_F(ControlTest, TheUppermostButtonThatMayBeTouchedIsClicked) {
  Button& low = AddCounted(*canvas_, "low");
  Image& sheet = AddImage(*canvas_, "sheet").Size(300, 300);
  Tap(low);
  EXPECT_THAT(Clicked(), IsEmpty());
  sheet.isTouchable = false;
  Tap(low);
  EXPECT_THAT(Clicked(), ElementsAre("low"));

  Canvas& popup = AddCanvas(Scenes::Current().Persistent(), "Popup", 10);
  CanvasGroup& group = AddGroup(popup, "Group");
  Button& high = AddCounted(group, "high");
  Tap(high);
  EXPECT_THAT(Clicked(), ElementsAre("high"));
  group.isInteractable = false;
  Tap(high);
  EXPECT_THAT(Clicked(), IsEmpty());
  group.blocksTouches = false;
  Tap(high);
  EXPECT_THAT(Clicked(), ElementsAre("low"));
  popup.isTouchable = group.isInteractable = group.blocksTouches = true;
  high.isInteractable = false;
  Tap(high);
  EXPECT_THAT(Clicked(), IsEmpty());
  EXPECT_EQ(EventSystem::Current()->Selected(), nullptr);
}

TEST_F(ControlTest, AButtonKeepsItsSizeHoweverFastItIsTapped) {
  Button& button = AddCounted(*canvas_, "button").PressedScale(0.8f);
  for (int i = 0; i < 12; ++i) {
    Tap(button);
    Step(i % 5);
  }
  Step(20);
  EXPECT_EQ(button.Place().LocalScale(), Vec2(1, 1));
}

TEST_F(ControlTest, AButtonLooksPressedOnlyUnderTheFinger) {
  Button& button = AddCounted(*canvas_, "button").PressedScale(0.5f);
  const auto sizeAfter = [&](const auto& change) {
    change();
    Step(20);
    return button.Place().LocalScale().x;
  };
  const Vec2 place = PlaceOf(button);
  EXPECT_EQ(sizeAfter([&] { finger_.Press(place); }), 0.5f);
  EXPECT_EQ(sizeAfter([&] { finger_.MoveTo(place + Vec2{0, 200}); }), 1);
  EXPECT_EQ(sizeAfter([&] { finger_.MoveTo(place); }), 0.5f);
  button.Object().SetActive(false);
  finger_.Lift();
  Step(2);
  EXPECT_EQ(sizeAfter([&] { button.Object().SetActive(true); }), 1) << "it went under the finger";
}

TEST_F(ControlTest, MasksHideFromTouchesToo) {
  Mask& window = Add<Mask>(*canvas_, "Window").Size(200, 200);
  Button& button = AddCounted(window, "button").At(100, 0);
  Tap(PlaceOf(button) + Vec2{30, 0});
  EXPECT_THAT(Clicked(), IsEmpty());
  Tap(PlaceOf(button) - Vec2{30, 0});
  EXPECT_THAT(Clicked(), ElementsAre("button"));
}

TEST_F(ControlTest, TouchesFallThroughTheInterfaceToTheWorld) {
  struct Star : Component, IPointerClickHandler {
    int taps = 0;
    void OnPointerClick(PointerEvent&) override { ++taps; }
  };
  SceneObject& root = Scenes::Current().Persistent();
  Camera& camera = root.AddChild("Camera").AddComponent<Camera>();
  camera.Object().AddComponent<ColliderRaycaster>();
  SceneObject& star = root.AddChild("Star");
  star.AddComponent<CircleCollider>().SetRadius(2);
  Star& taps = star.AddComponent<Star>();
  Button& button = AddCounted(*canvas_, "button");
  Tap(button);
  EXPECT_EQ(taps.taps, 0);
  Tap({640, 360 + 100});
  EXPECT_EQ(taps.taps, 1);
}

TEST_F(ControlTest, AListRollsOutAndComesBackFromItsEnds) {
  ScrollRect& list = AddScroll(*canvas_, "List").Vertical().Size(600, 600);
  Stack& column = AddColumn(list, "Column").Widths(ChildSize::Stretch);
  for (int i = 0; i < 20; ++i) AddCounted(column, std::to_string(i));
  list.Show(column);
  Step();
  EXPECT_EQ(column.Box().Size(), Vec2(600, 2000));
  EXPECT_EQ(list.NormalizedPosition().y, 1);

  const Vec2 middle = PlaceOf(list);
  Swipe(middle, middle + Vec2{0, 150}, 5);
  EXPECT_THAT(Clicked(), IsEmpty());
  const float thrown = list.NormalizedPosition().y;
  Step(10);
  EXPECT_LT(list.NormalizedPosition().y, thrown);
  finger_.Press(middle);
  Step();
  EXPECT_EQ(list.Velocity(), Vec2()) << "a finger stops it";
  finger_.Lift();
  Step();
  Clicked();
  Swipe(middle, middle + Vec2{0, 150}, 5);
  Step(600);
  EXPECT_EQ(list.Velocity(), Vec2());

  list.SetNormalizedPosition({0, 1});
  finger_.Press(middle);
  Step();
  finger_.MoveTo(middle - Vec2{0, 150});
  Step();
  const float pulled = column.Box().AnchoredPosition().y;
  EXPECT_LT(pulled, -50);
  EXPECT_GT(pulled, -200);  // it gives way less than the finger asks
  finger_.Lift();
  Step(120);
  EXPECT_NEAR(column.Box().AnchoredPosition().y, 0, 1e-3f);

  list.SetNormalizedPosition({0, 0.5f});
  EXPECT_FLOAT_EQ(column.Box().AnchoredPosition().y, 700);
  Tap(PlaceOf(list) - Vec2{0, 10});
  EXPECT_THAT(Clicked(), ElementsAre("10"));
  finger_.Press(middle);
  Step();
  finger_.MoveTo(middle + Vec2{0, EventSystem::Current()->DragThreshold() + 1});
  Step();
  EXPECT_NEAR(column.Box().AnchoredPosition().y, 700, 2) << "it doesn't jump to the finger";
}

TEST_F(ControlTest, ARowInAListLetsItsListScroll) {
  ScrollRect& list = AddScroll(*canvas_, "List").Vertical().Size(600, 600);
  Stack& column = AddColumn(list, "Column").Widths(ChildSize::Stretch);
  ScrollRect& shelf = AddScroll(column, "Shelf").Horizontal().Height(1000);
  Stack& row = AddRow(shelf, "Row").Heights(ChildSize::Stretch);
  for (int i = 0; i < 10; ++i) AddImage(row, "card").Size(200, 200);
  shelf.Show(row);
  list.Show(column);
  Step();
  const Vec2 middle = PlaceOf(list);
  Swipe(middle, middle + Vec2{5, 100}, 4);
  EXPECT_LT(list.NormalizedPosition().y, 1);
  EXPECT_EQ(shelf.NormalizedPosition().x, 0);
  Swipe(middle, middle - Vec2{100, 5}, 4);
  EXPECT_GT(shelf.NormalizedPosition().x, 0);
}

TEST_F(ControlTest, TheWheelScrollsWhatIsUnderThePointer) {
  const auto addShelf = [](UI::Parent parent) -> ScrollRect& {
    ScrollRect& shelf = AddScroll(parent, "Shelf").Horizontal().Size(600, 1000);
    Stack& row = AddRow(shelf, "Row").Heights(ChildSize::Stretch);
    for (int i = 0; i < 10; ++i) AddImage(row, "card").Size(200, 200);
    return shelf.Show(row);
  };
  ScrollRect& list = AddScroll(*canvas_, "List").Vertical().Size(600, 600).At(-400, 0);
  Stack& column = AddColumn(list, "Column").Widths(ChildSize::Stretch);
  const ScrollRect &inList = addShelf(column), &alone = addShelf(*canvas_).At(400, 0);
  list.Show(column);
  Step();
  Input::Current().MouseScrolled({0, -1}, PlaceOf(alone));
  Step();
  EXPECT_GT(alone.NormalizedPosition().x, 0);
  EXPECT_EQ(list.NormalizedPosition().y, 1);
  Input::Current().MouseScrolled({0, -1}, PlaceOf(list));
  Step();
  EXPECT_LT(list.NormalizedPosition().y, 1);
  EXPECT_EQ(inList.NormalizedPosition().x, 0);
}

TEST_F(ControlTest, ControlsFollowTheFinger) {
  Toggle& toggle = AddToggle(*canvas_, "Toggle").At(-400, 0);
  Slider& slider = AddSlider(*canvas_, "Slider").Range(0, 10);
  Dropdown& languages = AddDropdown(*canvas_, "Languages").At(500, 0).Options({"English", "German", "Thai"});
  Step();
  Tap(toggle);
  EXPECT_TRUE(toggle.IsOn());
  Swipe(PlaceOf(slider), PlaceOf(slider) + Vec2{400 / 1.5f / 4, 30}, 2);
  EXPECT_NEAR(slider.Value(), 7.5f, 0.01f);
  Tap(languages);
  ASSERT_TRUE(languages.IsOpen());
  Step();
  Keep("controls");
  Tap(PlaceOf(languages) - Vec2{0, 2.0f * 64 / 1.5f});
  EXPECT_EQ(languages.Value(), 1);
  EXPECT_EQ(languages.caption->Text(), "German");
  EXPECT_FALSE(languages.IsOpen());
}

TEST_F(ControlTest, AListStaysOnTheScreenWhereverItIsOpened) {
  const std::vector<std::string> names{"1", "2", "3", "4", "5", "6", "7", "8", "9", "10"};
  Dropdown& numbers = AddDropdown(*canvas_, "Numbers").Size(300, 100).Options(names);
  const Rect screen = canvas_->Box().WorldBounds();
  const struct {
    float y, rows;
    bool isAbove;
  } cases[] = {{490, 8, false}, {60, 5.5f, false}, {-60, 5.5f, true}, {-490, 8, true}};
  for (const auto& test : cases) {
    numbers.At(0, test.y).Open();
    const Rect list = RectOf(*numbers.Object().FindDescendant("Options")).WorldBounds();
    const Rect row = numbers.Box().WorldBounds();
    EXPECT_NEAR(list.height / row.height, test.rows, 0.01f) << test.y;
    EXPECT_EQ(list.y > row.y, test.isAbove) << test.y;
    EXPECT_TRUE(list.Min().y > screen.Min().y - 0.1f && list.Max().y < screen.Max().y + 0.1f) << test.y;
    numbers.Close();
    Step();
  }
}

TEST_F(ControlTest, AFieldIsWrittenInWhileItIsSelected) {
  InputField& name = AddInputField(*canvas_, "Name", "Your name");
  std::string ended;
  name.endEdit.Add({*canvas_, [&](const std::string& text) { ended = text; }});
  Input::Current().Typed("x");
  Step();
  Tap(name);
  Input::Current().Typed("Zoé");
  Step();
  Input::Current().KeyDown(Key::Backspace);
  Step();
  EXPECT_EQ(name.Text(), "Zo");
  Input::Current().KeyDown(Key::Enter);
  Step();
  EXPECT_EQ(ended, "Zo");
}

}  // namespace
}  // namespace Engine::UI
