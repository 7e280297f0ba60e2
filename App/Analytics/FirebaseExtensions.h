#pragma once
#include <string>
#include <utility>
#include <variant>
#include <vector>

namespace App::Analytics {

using FirebaseParameters = std::vector<std::pair<std::string, std::variant<std::string, long long, double>>>;

namespace FirebaseExtensions {

// At once, with numbers as numbers.
void SendEventWithLog(const std::string& eventName, const FirebaseParameters& eventData = {});
// Only into the log.
void DebugLogEvent(const std::string& eventName, const FirebaseParameters& eventData);

}  // namespace FirebaseExtensions
}  // namespace App::Analytics
