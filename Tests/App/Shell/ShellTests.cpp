#include <gtest/gtest.h>

#include "App/Shell/AsyncReactivePropertyHolder.h"
#include "App/Shell/ColorExtensions.h"
#include "App/Shell/FirstLaunchInfoService.h"
#include "App/Shell/SafeArea.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"

namespace App::Shell {
namespace {

TEST(ShellTest, ColoursAreReadFromHexDigits) {
  for (const char* text : {"#FF8000", "FF8000", "#ff800033"})
    EXPECT_EQ(HexStringToColor(text), Color(1, 128 / 255.0f, 0, 1)) << text;
}

TEST(ShellTest, TheFirstLaunchLastsUntilItIsSaved) {
  const TempFolder folder;
  for (const bool isFirst : {true, false}) {
    const Engine::Run run;
    Folders::Current().Use(folder / "data", folder / "cache");
    FirstLaunchInfoService service;
    EXPECT_EQ(service.CurrentSessionIsFirstLaunch(), isFirst);
    service.SaveFirstLaunch();
    EXPECT_FALSE(service.CurrentSessionIsFirstLaunch());
  }
}

TEST(ShellTest, LayoutsKeepClearOfCutOuts) {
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
              area._defaultOffset_left = 40, area._defaultOffset_right = 150;
            }),
            Rect::FromCorners({0.03f, 0}, {1, 1}));
  EXPECT_EQ(build([](SceneObject& object) { object.AddComponent<SafeArea>()._safeAreaOffset = {10, 0}; }),
            Rect::FromCorners({0.055f, 0.05f}, {0.945f, 1}));
  EXPECT_EQ(build([](SceneObject& object) { object.AddComponent<SafeArea>()._ignoreSafeAreaX = true; }),
            Rect::FromCorners({0.05f, 0}, {0.95f, 1}));
}

TEST(ShellTest, AReactiveValueIsFollowedUntilTheTokenFires) {
  const Engine::Run run;
  AsyncReactivePropertyHolder<int> level;
  CancellationSource end;
  const Task<int> next = level.Next(), cancelled = level.Next(end.Token());
  end.Cancel();
  level.SetValue(3);
  EXPECT_EQ(next.Result(), 3);
  EXPECT_EQ(cancelled.Outcome(), Outcome::Cancelled);
}

}  // namespace
}  // namespace App::Shell
