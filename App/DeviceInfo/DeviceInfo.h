#pragma once

// What is known of the device, by its screen's shape alone.
namespace App::DeviceInfo {

enum class DeviceType { Standard, Long, Tablet };

bool IsIpad();
bool IsLongScreen();
DeviceType CurrentDeviceType();

}  // namespace App::DeviceInfo
