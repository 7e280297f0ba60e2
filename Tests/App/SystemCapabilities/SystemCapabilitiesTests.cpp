#include <gtest/gtest.h>

#include "App/Painting/Compute/ShaderParams.h"
#include "App/SystemCapabilities/ComputeShaderSupportChecker.h"
#include "App/SystemCapabilities/MemoryCheckers.h"
#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Device/Device.h"
#include "Graphics/Window.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"

namespace App::SystemCapability {
namespace {

class SystemCapabilitiesTests : public testing::Test {
 protected:
  TempFolder folder_;
  Engine::Run run_;
  SystemCapabilitiesTests() {
    WindowSettings::Current().headless = true;
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
  }
  static bool Decide(ICapabilityChecker& checker) {
    const Task<bool> check = checker.Check();
    while (!check.IsFinished()) {
      Background::Current().Finish();
      FrameLoop::Current().Step(0.02);
    }
    return check.Result();
  }

  static bool Supports(ICapabilityChecker& checker, Platform platform, int memory) {
    Device::Current().facts.platform = platform;
    Device::Current().facts.memoryMegabytes = memory;
    return checker.Check().Result();
  }
};

TEST_F(SystemCapabilitiesTests, MemoryMustBeAboveTheBound) {
  PageFlipAnimatorSupportChecker pageFlip;
  DualCanvasLayersSupportChecker dualCanvas;
  SupportNewBrushesChecker newBrushes;
  const struct {
    ICapabilityChecker& checker;
    Platform platform;
    int memory;
    bool isSupported;
  } cases[] = {
      {pageFlip, Platform::Android, 2000, false},   {pageFlip, Platform::Android, 2001, true},
      {pageFlip, Platform::Other, 1100, false},     {pageFlip, Platform::Other, 1101, true},
      {dualCanvas, Platform::Android, 2500, false}, {dualCanvas, Platform::Android, 2501, true},
      {dualCanvas, Platform::IPhone, 500, true},    {newBrushes, Platform::Android, 2200, false},
      {newBrushes, Platform::Android, 2201, true},  {newBrushes, Platform::Other, 500, true},
  };
  for (const auto& [checker, platform, memory, isSupported] : cases)
    EXPECT_EQ(Supports(checker, platform, memory), isSupported) << checker.Key() << " with " << memory;
}

TEST_F(SystemCapabilitiesTests, ThePaintingTestDecidesOnceForAll) {
  ComputeShaderSupportCheckerConfig config;
  config.Shader = nullptr;
  ComputeShaderSupportChecker checker(config);
  EXPECT_FALSE(Decide(checker));
  EXPECT_FALSE(Preferences::Current().Has(checker.Key())) << "without a shader nothing was tested";

  config.Shader = Painting::MakePaintShader;
  config.BlendMode.KernelName = "Absent";
  EXPECT_FALSE(Decide(checker));
  EXPECT_EQ(Preferences::Current().GetInt(checker.Key(), -1), 0);
  config.BlendMode = {};
  EXPECT_FALSE(Decide(checker)) << "the stored answer counts";
  Preferences::Current().Delete(checker.Key());
  EXPECT_TRUE(Decide(checker));
  EXPECT_EQ(Preferences::Current().GetInt(checker.Key(), -1), 1);
}

}  // namespace
}  // namespace App::SystemCapability
