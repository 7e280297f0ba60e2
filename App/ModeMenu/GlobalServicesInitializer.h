#pragma once
#include "App/SystemCapabilities/SystemCapabilitiesService.h"

namespace App::ModeMenu {

using namespace Engine;

// Prepares, behind the menu's loading screen, what all modes need.
class GlobalServicesInitializer : public IInitializable {
 public:
  explicit GlobalServicesInitializer(SystemCapability::SystemCapabilitiesService& systemCapabilities)
      : _systemCapabilities(systemCapabilities) {}

  void Initialize() override { _systemCapabilities.Initialize(); }

 private:
  SystemCapability::SystemCapabilitiesService& _systemCapabilities;
};

}  // namespace App::ModeMenu
