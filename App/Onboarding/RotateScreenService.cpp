#include "App/Onboarding/RotateScreenService.h"

#include "Async/Waits.h"

namespace App::Onboarding {
namespace {

constexpr double TurnSeconds = 0.2;

bool IsPortrait(ScreenOrientation orientation) {
  return orientation == ScreenOrientation::Portrait || orientation == ScreenOrientation::PortraitUpsideDown;
}
bool IsLandscape(ScreenOrientation orientation) {
  return orientation == ScreenOrientation::LandscapeLeft || orientation == ScreenOrientation::LandscapeRight;
}

}  // namespace

bool ScreenOrientationExtensions::NeedChangeOrientation(ScreenOrientation targetOrientation) {
  const ScreenOrientation current = Screen::Current().Orientation();
  if (IsPortrait(current)) return !IsPortrait(targetOrientation);
  return !(IsLandscape(current) && IsLandscape(targetOrientation));
}

Task<> ScreenOrientationExtensions::ChangeOrientationAsync(ScreenOrientation screenOrientation) {
  Screen& screen = Screen::Current();
  if (NeedChangeOrientation(screenOrientation)) screen.Turn(screenOrientation);
  const bool isPortrait = screenOrientation == ScreenOrientation::Portrait;
  screen.allowedRotations = {isPortrait, isPortrait, !isPortrait, !isPortrait};
  screen.Turn(ScreenOrientation::AutoRotation);
  co_await Delay(TurnSeconds);
}

ScreenOrientation RotateScreenService::GetTargetOrientation(DeviceKind device,
                                                            ScreenOrientation initialOrientation) {
  const bool isTablet = device == DeviceKind::Tablet;
  if (isTablet ? IsLandscape(initialOrientation) : IsPortrait(initialOrientation)) return initialOrientation;
  return isTablet ? ScreenOrientation::LandscapeLeft : ScreenOrientation::Portrait;
}

bool RotateScreenService::NeedChangeOrientation(DeviceKind device, ScreenOrientation& targetOrientation) {
  const ScreenOrientation current = Screen::Current().Orientation();
  targetOrientation = GetTargetOrientation(device, current);
  return targetOrientation != current;
}

Task<> RotateScreenService::ChangeOrientationAsync(ScreenOrientation screenOrientation) {
  _lastOrientationState = Screen::Current().Orientation();
  _orientationHasChanged = true;
  co_await ScreenOrientationExtensions::ChangeOrientationAsync(screenOrientation);
}

Task<> RotateScreenService::RevertOrientationAsync() {
  co_await ScreenOrientationExtensions::ChangeOrientationAsync(_lastOrientationState);
  _orientationHasChanged = false;
  _lastOrientationState = Screen::Current().Orientation();
}

}  // namespace App::Onboarding
