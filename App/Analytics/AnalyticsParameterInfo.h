#pragma once
#include <string>
#include <vector>

namespace App::Analytics {

struct AnalyticsParameterInfo {
  std::string key, value;
};
using AnalyticsParameters = std::vector<AnalyticsParameterInfo>;

}  // namespace App::Analytics
