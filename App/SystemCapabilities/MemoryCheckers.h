#pragma once
#include "App/SystemCapabilities/CapabilityChecker.h"

namespace App::SystemCapability {

// These go by the device's memory, in megabytes. It must have more than the bound.

class PageFlipAnimatorSupportChecker : public ICapabilityChecker {
 public:
  static constexpr float RAMBoundAndroid = 2000, RAMBoundIOS = 1100;
  std::string Key() const override { return CapabilitiesKeys::PageFlipAnimatorSupportKey; }
  Task<bool> Check() override;
};

class DualCanvasLayersSupportChecker : public ICapabilityChecker {
 public:
  static constexpr int RAMBound = 2500;  // iPhones always have enough
  std::string Key() const override { return CapabilitiesKeys::SupportsDualCanvasLayersKey; }
  Task<bool> Check() override;
};

class SupportNewBrushesChecker : public ICapabilityChecker {
 public:
  static constexpr int RAMBound = 2200;  // on Android only
  std::string Key() const override { return CapabilitiesKeys::SupportsNewBrushesKey; }
  Task<bool> Check() override;
};

}  // namespace App::SystemCapability
