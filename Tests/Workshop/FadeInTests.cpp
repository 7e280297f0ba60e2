#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Core/Time.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Workshop/Brushes/FadeInModifier.h"

namespace Workshop {
namespace {

TEST(FadeInTests, AStrokeGrowsWhileTheFingerStaysDown) {
  const Engine::Run run;
  WindowSettings::Current().headless = true;
  SceneObject& object = Scenes::Current().Persistent().AddChild("Tool", [](SceneObject& object) {
    object.AddComponent<HitScreen>();
    object.AddComponent<DecalPainter>();
    object.AddComponent<FadeInModifierHandler>().opacityAmplificationStep = 0.25f;
  });
  auto& screen = object.Get<HitScreen>();
  const auto modifier = object.Get<DecalPainter>().modifiers.Find<FadeInModifier>();
  Random random(1);
  const auto opacity = [&] {
    float value = 1;
    modifier->ModifyOpacity(value, {1, false, random});
    return value;
  };
  const auto step = [](int count) {
    for (int i = 0; i < count; ++i) FrameLoop::Current().Step(Time::FixedStep);
  };
  screen.fingerDown();
  EXPECT_EQ(opacity(), 0);
  step(2);
  EXPECT_EQ(opacity(), 0.5f);
  screen.fingerDown();
  step(20);
  EXPECT_EQ(opacity(), 1) << "a second finger starts anew, not twice as fast";
  screen.fingerUp();
  step(2);
  EXPECT_EQ(opacity(), 0);
}

}  // namespace
}  // namespace Workshop
