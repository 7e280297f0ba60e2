#include <gtest/gtest.h>

#include "App/SystemCapabilities/MemoryCheckers.h"
#include "Core/Run.h"
#include "Device/Device.h"

namespace App::SystemCapability {
namespace {

class SystemCapabilitiesTests : public testing::Test {
 protected:
  Engine::Run run_;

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

}  // namespace
}  // namespace App::SystemCapability
