#include <gmock/gmock.h>

#include "App/Game/Touch/SingleTouchInputController.h"
#include "Async/FrameLoop.h"
#include "Graphics/Window.h"
#include "Input/EventSystem.h"
#include "Painting/Hits.h"
#include "Scene/Layers.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

namespace App::Game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Everything left of x = 600 can be painted on.
class TestInput : public DrawingSingleTouchInputController {
  bool IsPositionOverPainting(Vec2 position) const override { return position.x < 600; }
};

class SingleTouchInputTest : public testing::Test {
 protected:
  SingleTouchInputTest() {
    WindowSettings::Current().headless = true;
    SceneObject& scene = Scenes::Current().Persistent();
    scene.AddComponent<EventSystem>();
    UI::Canvas& canvas = UI::AddCanvas(scene, "Canvas");
    UI::AddButton(canvas, "Button").Dock(UI::TopRight).Size(200, 200);
    UI::AddTouchArea(canvas, "Rest")
        .Dock(UI::BottomRight)
        .Size(200, 200)
        .Object()
        .SetLayer(Layer::IgnoreRaycast);
    Step();
    input_.onTap.Add({input_, [this] { log_.emplace_back("tap"); }});
    input_.onRelease.Add(
        {input_, [this](Vec2 at) { log_.push_back("release " + std::to_string(int(at.x))); }});
    PaintingInput::Current().inputInterrupted.Add({input_, [this] { log_.emplace_back("interrupted"); }});
  }
  void Step() {
    FrameLoop::Current().Step(1.0 / 60);
    input_.Update();
  }
  void Down(int finger, Vec2 at) { Input::Current().FingerDown(finger, at), Step(); }
  void Move(int finger, Vec2 at) { Input::Current().FingerMoved(finger, at), Step(); }
  void Up(int finger, Vec2 at) { Input::Current().FingerUp(finger, at), Step(); }
  std::vector<std::string> TakeLog() { return std::exchange(log_, {}); }

  const Vec2 button_{1230, 750}, restingPlace_{1230, 50};
  Engine::Run run_;
  TestInput input_;
  std::vector<std::string> log_;
};

TEST_F(SingleTouchInputTest, TheNewestFingerPaints) {
  Down(1, {100, 300});
  Move(1, {150, 300});
  Down(2, {400, 300});
  EXPECT_THAT(TakeLog(), ElementsAre("tap", "release 150", "tap"));
  Move(1, {200, 300});
  Up(1, {200, 300});
  EXPECT_THAT(TakeLog(), IsEmpty());
  EXPECT_TRUE(input_.IsDrawing());
  Vec2 position;
  EXPECT_TRUE(input_.TryGetMostRecentTouchPosition(position));
  EXPECT_EQ(position, Vec2(400, 300));
  Up(2, {400, 300});
  EXPECT_THAT(TakeLog(), ElementsAre("release 400"));
  EXPECT_FALSE(input_.IsDrawing());
}

TEST_F(SingleTouchInputTest, AFingerOnTheInterfaceEndsTheStroke) {
  Down(1, {100, 300});
  Down(2, button_);
  EXPECT_THAT(TakeLog(), ElementsAre("tap", "release 100", "interrupted"));
  Move(1, {200, 300});
  EXPECT_FALSE(input_.IsDrawing());
  Vec2 position;
  EXPECT_FALSE(input_.TryGetMostRecentTouchPosition(position));
  Down(3, {300, 300});
  EXPECT_TRUE(input_.IsDrawing());
}

TEST_F(SingleTouchInputTest, ARestingHandDisturbsNothing) {
  Down(1, {100, 300});
  Down(2, restingPlace_);
  EXPECT_THAT(TakeLog(), ElementsAre("tap"));
  EXPECT_TRUE(input_.IsDrawing());
}

TEST_F(SingleTouchInputTest, BesideTheSurfaceNothingIsDrawn) {
  Down(1, {500, 300});
  Move(1, {700, 300});
  EXPECT_FALSE(input_.IsDrawing());
  EXPECT_EQ(input_.MostRecentDrawingTouchPosition(), Vec2(500, 300));
  Move(1, {550, 300});
  EXPECT_TRUE(input_.IsDrawing());
  Input::Current().FingersCanceled();
  Step();
  EXPECT_FALSE(input_.IsDrawing());
  EXPECT_THAT(TakeLog(), ElementsAre("tap"));
}

}  // namespace
}  // namespace App::Game
