#include "App/SystemCapabilities/SystemCapabilitiesService.h"

#include "App/SystemCapabilities/MemoryCheckers.h"

namespace App::SystemCapability {

Task<> SystemCapabilitiesService::CheckCapabilitiesAsync() {
  for (ICapabilityChecker* checker : _checkers) {
    const bool isSupported = co_await checker->Check();
    _capabilities[checker->Key()] = isSupported;
  }
}

bool SystemCapabilitiesService::IsSupported(const std::string& key) const {
  const auto found = _capabilities.find(key);
  return found != _capabilities.end() && found->second;
}

void BindSystemCapabilityService(Scope::Builder& builder) {
  builder.Register<PageFlipAnimatorSupportChecker>().As<ICapabilityChecker>();
  builder.Register<DualCanvasLayersSupportChecker>().As<ICapabilityChecker>();
  builder.Register<SupportNewBrushesChecker>().As<ICapabilityChecker>();
  builder.Register<SystemCapabilitiesService>();
}

}  // namespace App::SystemCapability
