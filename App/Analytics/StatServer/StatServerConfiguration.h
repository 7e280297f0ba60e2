#pragma once
#include <string>

namespace App::Analytics {

struct StatServerConfiguration {
  std::string baseUrl;  // empty: there is no server, and nothing is sent
};

}  // namespace App::Analytics
