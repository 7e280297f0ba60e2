#pragma once
#include <string>

namespace App::ContentDelivery {

constexpr const char* CatalogueFile = "worlds-v2.json";

// Where content comes from. The app's own package and the server hold the same tree of bundles.
struct ContentDeliveryConfiguration {
  std::string RemoteUrlWithoutPostfix;  // empty: there is no server, and nobody asks for one
  std::string PlatformFolder = "android";
  bool UseTestPostfix = false;
  std::string ProductionPostfix = "prod";
  std::string TestPostfix = "test";

  const std::string& GetBaseUrlPostfix() const { return UseTestPostfix ? TestPostfix : ProductionPostfix; }
  std::string GetRemoteFileUrl(const std::string& fileName) const;
  std::string GetRemoteBundleUrl(const std::string& bundle) const;
  std::string GetLocalBundleUrl(const std::string& bundle) const;  // within the package
};

}  // namespace App::ContentDelivery
