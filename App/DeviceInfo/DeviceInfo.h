#pragma once

// What is known of the device, by its screen's shape.
namespace App::DeviceInfo {

enum class DeviceType { Standard, Long, Tablet };

bool IsIpad();
bool IsLongScreen();
DeviceType CurrentDeviceType();  // a screen that can't be turned upright is a tablet's

}  // namespace App::DeviceInfo
