#include <gtest/gtest.h>

#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Graphics/Window.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"
#include "Workshop/Compute/ComputeShaderSupportChecker.h"

namespace Workshop {
namespace {

class ComputeSupportTests : public testing::Test {
 protected:
  TempFolder folder_;
  Engine::Run run_;
  ComputeSupportTests() {
    WindowSettings::Current().headless = true;
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
  }
  static bool Decide(ComputeShaderSupportChecker& checker) {
    const Task<bool> check = checker.Check();
    while (!check.IsFinished()) {
      Background::Current().Finish();
      FrameLoop::Current().Step(0.02);
    }
    return check.Result();
  }
};

TEST_F(ComputeSupportTests, ThePaintingTestDecidesOnceForAll) {
  ComputeShaderSupportCheckerConfig config;
  config.shader = nullptr;
  ComputeShaderSupportChecker checker(config);
  EXPECT_FALSE(Decide(checker));
  EXPECT_FALSE(Preferences::Current().Has(checker.Key())) << "without a shader nothing was tested";

  config.shader = MakePaintShader;
  config.blendMode.kernelName = "Absent";
  EXPECT_FALSE(Decide(checker));
  EXPECT_EQ(Preferences::Current().GetInt(checker.Key(), -1), 0);
  config.blendMode = {};
  EXPECT_FALSE(Decide(checker)) << "the stored answer counts";
  Preferences::Current().Delete(checker.Key());
  EXPECT_TRUE(Decide(checker));
  EXPECT_EQ(Preferences::Current().GetInt(checker.Key(), -1), 1);
}

}  // namespace
}  // namespace Workshop
