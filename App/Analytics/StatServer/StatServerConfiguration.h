#pragma once
#include <string>

namespace App::Analytics {

struct StatServerConfiguration {
  std::string BaseUrl;  // empty: there is no server, and nothing is sent
};

}  // namespace App::Analytics
