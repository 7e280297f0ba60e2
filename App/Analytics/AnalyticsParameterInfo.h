#pragma once
#include <string>
#include <vector>

namespace App::Analytics {

struct AnalyticsParameterInfo {
  std::string Key, Value;
};
using AnalyticsParameters = std::vector<AnalyticsParameterInfo>;

}  // namespace App::Analytics
