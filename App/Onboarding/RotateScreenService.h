#pragma once
#include "Async/Task.h"
#include "Graphics/Screen.h"
#include "Toolkit/Screen/DeviceKind.h"

namespace App::Onboarding {

using namespace Engine;
using Toolkit::DeviceKind;

namespace ScreenOrientationExtensions {

bool NeedChangeOrientation(ScreenOrientation targetOrientation);
// Turns the screen where needed; from then on the device may turn it within portrait or within landscape.
Task<> ChangeOrientationAsync(ScreenOrientation screenOrientation);

}  // namespace ScreenOrientationExtensions

// Turns the screen for screens that are laid out for one way of holding the device, and back again.
class RotateScreenService : public Tracked {
 public:
  static ScreenOrientation GetTargetOrientation(DeviceKind device, ScreenOrientation initialOrientation);
  static bool NeedChangeOrientation(DeviceKind device, ScreenOrientation& targetOrientation);

  Task<> ChangeOrientationAsync(ScreenOrientation screenOrientation);
  // Turns the screen back to what it was before the last change.
  Task<> RevertOrientationAsync();
  bool NeedRevertOrientation() const { return _orientationHasChanged; }

 private:
  ScreenOrientation _lastOrientationState = ScreenOrientation::Unknown;
  bool _orientationHasChanged = false;
};

}  // namespace App::Onboarding
