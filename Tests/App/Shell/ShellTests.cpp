#include <gtest/gtest.h>

#include "App/Shell/AwaitableValue.h"
#include "App/Shell/FirstLaunchInfoService.h"
#include "App/Shell/SafeArea.h"
#include "Graphics/Screen.h"
#include "Scene/Scenes.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"

namespace App::Shell {
namespace {

using namespace Engine;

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

TEST(ShellTest, AReactiveValueIsFollowedUntilTheTokenFires) {
  const Engine::Run run;
  AwaitableValue<int> level;
  CancellationSource end;
  const Task<int> next = level.Next(), cancelled = level.Next(end.Token());
  end.Cancel();
  level.SetValue(3);
  EXPECT_EQ(next.Result(), 3);
  EXPECT_EQ(cancelled.Outcome(), Outcome::Cancelled);
}

// A pixel of this screen is two units. Buttons are designed 40 units from its sides.
TEST(ShellTest, ButtonsKeepClearOfACamerasCutOut) {
  const Engine::Run run;
  Screen::Current().Set(1200, 540);
  const struct {
    float left, right;  // pixels that the camera takes
    float fromLeft, fromRight;
  } rows[] = {{55, 0, 122, 40}, {10, 70, 40, 152}};
  for (const auto& [left, right, fromLeft, fromRight] : rows) {
    Screen::Current().SetSafeArea({left, 0, 1200 - left - right, 540});
    EXPECT_EQ(FromLeftSide(40), fromLeft) << left;
    EXPECT_EQ(FromRightSide(40), fromRight) << right;
  }
}

}  // namespace
}  // namespace App::Shell
