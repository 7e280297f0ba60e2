#pragma once
#include "App/SystemCapabilities/SystemCapabilitiesService.h"
#include "App/Tools/Shine/ShineToolDataProvider.h"

namespace App::ModeMenu {

using namespace Engine;

// Prepares, behind the menu's loading screen, what all modes need.
class GlobalServicesInitializer : public IInitializable {
 public:
  GlobalServicesInitializer(SystemCapability::SystemCapabilitiesService& systemCapabilities,
                            Tools::ShineToolDataProvider& shines)
      : _systemCapabilities(systemCapabilities), _shines(shines) {}

  void Initialize() override {
    _systemCapabilities.Initialize();
    _shines.Initialize();
  }

 private:
  SystemCapability::SystemCapabilitiesService& _systemCapabilities;
  Tools::ShineToolDataProvider& _shines;
};

}  // namespace App::ModeMenu
