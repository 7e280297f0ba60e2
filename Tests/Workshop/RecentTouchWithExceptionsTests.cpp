#include "App/SingleTouch/RecentTouchOnlyInputModule.h"
#include "Engine/UI/Screenful.h"
#include "Graphics/Camera.h"
#include "Workshop/Touch/RecentTouchWithExceptions.h"

namespace Workshop {
namespace {

using ShapesLeftOutTest = UI::UITest;

TEST_F(ShapesLeftOutTest, AFingerThatComesDownOnOneChangesNothing) {
  SceneObject& root = Scenes::Current().Persistent();
  root.AddChild("Camera").AddComponent<Camera>();
  auto& shape = root.AddChild("Shape").AddComponent<CircleCollider>();
  EventSystem::Current()->SetEnabled(false);
  root.AddChild("Own events", [&shape](SceneObject& events) {
    events.AddComponent<EventSystem>();
    events.AddComponent<RecentTouchWithExceptions>().UpdateExceptionList({shape});
    events.AddComponent<App::SingleTouch::RecentTouchOnlyInputModule>();
  });

  UI::AddTouchArea(*canvas_, "Everywhere").Stretch();
  int clicks = 0;
  UI::Button& button = UI::AddButton(*canvas_, "Button").Dock(UI::TopLeft);
  button.clicked.Add(button, [&] { ++clicks; });
  const auto clicksWithFingersAt = [&](std::vector<Vec2> places) {
    std::vector<ScriptedFinger> others;
    finger_.Press(PlaceOf(button));
    Step(2);
    for (const Vec2 place : places) others.emplace_back(int(others.size()) + 2).Press(place);
    Step(2);
    finger_.Lift();
    Step(2);
    for (ScriptedFinger& finger : others) finger.Lift();
    Step(2);
    return std::exchange(clicks, 0);
  };
  const Vec2 onShape{640, 360}, beside{900, 360};
  EXPECT_EQ(clicksWithFingersAt({onShape}), 1);
  EXPECT_EQ(clicksWithFingersAt({beside}), 0);
  EXPECT_EQ(clicksWithFingersAt({onShape, beside}), 0) << "the other one counts";
}

}  // namespace
}  // namespace Workshop
