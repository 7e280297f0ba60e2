#include "App/DeviceInfo/DeviceInfo.h"

#include <algorithm>

#include "Graphics/Screen.h"

namespace App::DeviceInfo {
namespace {

constexpr double LongestTablet = 1.67, LongestStandardPhone = 2.1;

float LongSideToShortSide() {
  const Engine::Vec2 size = Engine::Screen::Current().Size();
  return std::max(size.x, size.y) / std::min(size.x, size.y);
}

}  // namespace

bool IsIpad() { return double(LongSideToShortSide()) <= LongestTablet; }
bool IsLongScreen() { return double(LongSideToShortSide()) > LongestStandardPhone; }
DeviceType CurrentDeviceType() {
  if (IsIpad() || !Engine::Screen::Current().canTurn) return DeviceType::Tablet;
  return IsLongScreen() ? DeviceType::Long : DeviceType::Standard;
}

}  // namespace App::DeviceInfo
