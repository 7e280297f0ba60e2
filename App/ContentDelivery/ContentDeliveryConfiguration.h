#pragma once
#include <string>

namespace App::ContentDelivery {

constexpr const char* CatalogueFile = "worlds-v2.json";

// Where content comes from. The app's own package and the server hold the same tree of bundles.
struct ContentDeliveryConfiguration {
  std::string remoteUrlWithoutPostfix;  // empty: there is no server
  std::string platformFolder = "android";
  bool useTestPostfix = false;
  std::string productionPostfix = "prod";
  std::string testPostfix = "test";

  const std::string& GetBaseUrlPostfix() const { return useTestPostfix ? testPostfix : productionPostfix; }
  std::string GetRemoteFileUrl(const std::string& fileName) const;
  std::string GetRemoteBundleUrl(const std::string& bundle) const;
  std::string GetLocalBundleUrl(const std::string& bundle) const;  // within the package
};

}  // namespace App::ContentDelivery
