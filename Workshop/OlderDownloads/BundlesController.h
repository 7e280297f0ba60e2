#pragma once
#include <string>

namespace Workshop {

// What an app says of its bundles: SettingsAssets::Get<BundlesController>("BundlesController").
struct BundlesController {
  bool scenesAsSeparateBundles = true;
  std::string productName;  // the bundle that the app starts with
};

}  // namespace Workshop
