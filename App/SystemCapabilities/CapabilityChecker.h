#pragma once
#include <string>

#include "Async/Task.h"

namespace App::SystemCapability {

using namespace Engine;

// What parts of the app ask for by name.
struct CapabilitiesKeys {
  static constexpr const char* PageFlipAnimatorSupportKey = "page_flip_animator_support";
  static constexpr const char* SupportsDualCanvasLayersKey = "dual_canvas_layer_support";
  static constexpr const char* SupportsNewBrushesKey = "new_brushes_support";
};

// Decides whether this device can afford something.
class ICapabilityChecker {
 public:
  virtual ~ICapabilityChecker() = default;
  virtual std::string Key() const = 0;
  virtual Task<bool> Check() = 0;
};

}  // namespace App::SystemCapability
