#pragma once
#include "Scene/Component.h"

namespace Toolkit {

// For those who develop an app: makes the device as good as new. The child's drawings go, too.
class ClearCache : public Engine::Component {
 public:
  static void OnButtonClicked();
};

}  // namespace Toolkit
