#include "App/SystemCapabilities/MemoryCheckers.h"

#include "Device/Device.h"

namespace App::SystemCapability {

Task<bool> PageFlipAnimatorSupportChecker::Check() {
  const DeviceFacts& facts = Device::Current().facts;
  const float bound = facts.platform == Platform::Android ? RAMBoundAndroid : RAMBoundIOS;
  co_return float(facts.memoryMegabytes) > bound;
}

Task<bool> DualCanvasLayersSupportChecker::Check() {
  const DeviceFacts& facts = Device::Current().facts;
  co_return facts.platform == Platform::IPhone || facts.memoryMegabytes > RAMBound;
}

Task<bool> SupportNewBrushesChecker::Check() {
  const DeviceFacts& facts = Device::Current().facts;
  co_return facts.platform != Platform::Android || facts.memoryMegabytes > RAMBound;
}

}  // namespace App::SystemCapability
