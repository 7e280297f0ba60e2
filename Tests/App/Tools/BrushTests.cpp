#include <gtest/gtest.h>

#include "App/Tools/Brushes/Tool.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"

namespace App::Tools {
namespace {

class BrushTests : public testing::Test {
 protected:
  BrushTests() { WindowSettings::Current().headless = true; }

  Engine::Run run_;
  Rainbow rainbow_ = std::make_shared<RainbowColor>();

  SceneObject& Add(const SceneObject::Builder& build) {
    return Scenes::Current().Persistent().AddChild("Tool", build);
  }
};

TEST_F(BrushTests, ARainbowGoesWhenAPlainColorComes) {
  SceneObject& object = Add([](SceneObject& object) {
    object.AddComponent<SpherePainter>().modifiers.Add(std::make_shared<RandomAngle>());
    object.AddComponent<Tool>();
  });
  auto& painter = object.Get<SpherePainter>();
  const auto texture = MakeShared<Texture>(1, 1);
  for (int i = 0; i < 2; ++i) object.Get<Tool>().SetColor(White, rainbow_, texture);
  EXPECT_EQ(painter.modifiers.Count(), 2) << "one rainbow, and what it had";
  object.Get<Tool>().SetColor({1, 0, 0, 0.3f}, rainbow_, nullptr);
  EXPECT_EQ(painter.modifiers.Count(), 1);
  EXPECT_EQ(painter.color, (Color{1, 0, 0, 1})) << "always opaque";
}

}  // namespace
}  // namespace App::Tools
