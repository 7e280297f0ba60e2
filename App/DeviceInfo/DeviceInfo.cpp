#include "App/DeviceInfo/DeviceInfo.h"

#include <algorithm>

#include "Core/Log.h"
#include "Device/Device.h"
#include "Graphics/Screen.h"

namespace App::DeviceInfo {
namespace {

constexpr double LongestTablet = 1.67, LongestStandardPhone = 2.1;
constexpr int WeakMemoryMegabytes = 1024;

float LongSideToShortSide() {
  const Engine::Vec2 size = Engine::Screen::Current().Size();
  return std::max(size.x, size.y) / std::min(size.x, size.y);
}

}  // namespace

bool IsIpad() { return double(LongSideToShortSide()) <= LongestTablet; }
bool IsLongScreen() { return double(LongSideToShortSide()) > LongestStandardPhone; }
bool IsDeviceLandscape() { return Engine::Screen::Current().Width() > Engine::Screen::Current().Height(); }
DeviceType CurrentDeviceType() {
  if (IsIpad()) return DeviceType::Tablet;
  return IsLongScreen() ? DeviceType::Long : DeviceType::Standard;
}

bool DeviceMemoryCheck::IsWeakMemory() {
  const int megabytes = Engine::Device::Current().facts.memoryMegabytes;
  Engine::Log::Info("DeviceMemoryCheck Total memory " + std::to_string(megabytes));
  return megabytes < WeakMemoryMegabytes;
}

}  // namespace App::DeviceInfo
