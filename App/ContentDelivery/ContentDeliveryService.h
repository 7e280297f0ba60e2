#pragma once
#include <memory>
#include <vector>

#include "Async/Task.h"

namespace App::ContentDelivery {

// A bundle that is in memory, wrapped as what it holds.
class LoadedBundle {
 public:
  virtual ~LoadedBundle() = default;
  virtual Engine::Task<> UnloadAsync() = 0;
};
class DownloadedLevelIcon : public LoadedBundle {};
class DownloadedLevel : public LoadedBundle {};
class DownloadedWorld : public LoadedBundle {};

class ContentDeliveryService : public Engine::Tracked {
 public:
  std::vector<std::shared_ptr<LoadedBundle>> LoadedBundles;

  // Those of just that type, one after the other.
  template <class T>
  Engine::Task<> UnloadBundleFromMemoryByType() {
    const auto bundles = LoadedBundles;
    for (const auto& bundle : bundles) {
      LoadedBundle& one = *bundle;
      if (typeid(one) == typeid(T)) co_await one.UnloadAsync();
    }
  }
};

}  // namespace App::ContentDelivery
