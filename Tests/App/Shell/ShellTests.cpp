#include <gtest/gtest.h>

#include "App/Shell/AwaitableValue.h"
#include "App/Shell/FirstLaunchInfoService.h"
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

}  // namespace
}  // namespace App::Shell
