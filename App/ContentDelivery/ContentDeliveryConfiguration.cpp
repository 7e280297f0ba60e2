#include "App/ContentDelivery/ContentDeliveryConfiguration.h"

namespace App::ContentDelivery {

std::string ContentDeliveryConfiguration::GetRemoteFileUrl(const std::string& fileName) const {
  const std::string base =
      remoteUrlWithoutPostfix.substr(0, remoteUrlWithoutPostfix.find_last_not_of('/') + 1);
  return base + "/" + GetBaseUrlPostfix() + "/" + fileName;
}

std::string ContentDeliveryConfiguration::GetRemoteBundleUrl(const std::string& bundle) const {
  return GetRemoteFileUrl(platformFolder + "/" + bundle);
}

std::string ContentDeliveryConfiguration::GetLocalBundleUrl(const std::string& bundle) const {
  return "Bundles/" + GetBaseUrlPostfix() + "/" + platformFolder + "/" + bundle;
}

}  // namespace App::ContentDelivery
