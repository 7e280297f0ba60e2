#pragma once

// What is known of the device, by its screen's shape and its memory alone.
namespace App::DeviceInfo {

enum class DeviceType { Standard, Long, Tablet };

bool IsIpad();
bool IsLongScreen();
bool IsDeviceLandscape();
DeviceType CurrentDeviceType();

namespace ScreenOrientationService {
inline bool IsTablet() { return IsIpad(); }
}  // namespace ScreenOrientationService

namespace DeviceMemoryCheck {
bool IsWeakMemory();
}  // namespace DeviceMemoryCheck

}  // namespace App::DeviceInfo
