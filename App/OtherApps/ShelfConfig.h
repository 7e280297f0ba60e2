#pragma once
#include <algorithm>
#include <string>

#include "Core/Run.h"

namespace App::OtherApps {

struct ShelfConfig {
  std::string shelfUrl;  // of the shelf service, up to its last "/"; without one there is no shelf
  bool enableAppsLimit = false;
  int maxAppsCount = 7;

  int MaxAppsCount() const { return std::max(1, maxAppsCount); }
  static ShelfConfig& Current() { return Engine::OfRun<ShelfConfig>(); }
};

}  // namespace App::OtherApps
