#include <gtest/gtest.h>

#include "Graphics/Screen.h"
#include "Scene/Scenes.h"
#include "Workshop/Behaviours/SafeAreas.h"

namespace Workshop {
namespace {

TEST(SafeAreaTest, LayoutsKeepClearOfCutOuts) {
  const Engine::Run run;
  Screen::Current().Set(2000, 1000);
  Screen::Current().SetSafeArea({100, 50, 1800, 950});
  SafeAreaDataInstance::SaveAreaData();
  const auto build = [](auto set) {
    SceneObject& object = Scenes::Current().Persistent().AddChild("Area", set);
    const UI::RectTransform& box = UI::RectOf(object);
    return Rect::FromCorners(box.AnchorMin(), box.AnchorMax());
  };
  EXPECT_EQ(build([](SceneObject& object) {
              auto& area = object.AddComponent<SmartSafeArea>();
              area.defaultOffsetLeft = 40, area.defaultOffsetRight = 150;
            }),
            Rect::FromCorners({0.03f, 0}, {1, 1}));
  EXPECT_EQ(build([](SceneObject& object) { object.AddComponent<SafeArea>().safeAreaOffset = {10, 0}; }),
            Rect::FromCorners({0.055f, 0.05f}, {0.945f, 1}));
  EXPECT_EQ(build([](SceneObject& object) { object.AddComponent<SafeArea>().fillsHeight = true; }),
            Rect::FromCorners({0.05f, 0}, {0.95f, 1}));
}

}  // namespace
}  // namespace Workshop
