#pragma once
#include <string>

// What the app asks of the phone.
namespace Toolkit::DeviceCalls {

// Such as "ru-RU" or "zh-Hans-CN".
std::string GetPreferredLanguage();
std::string GetBuildNumber();

// Web, mail and store addresses; any other is a failure.
void OpenURL(const std::string& url);
bool CanOpenApplication(const std::string& bundle);
// The system's screen for this app's notifications.
void OpenNotificationSettings();

}  // namespace Toolkit::DeviceCalls
