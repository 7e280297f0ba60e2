#include "App/ContentDelivery/ContentDeliveryConfiguration.h"

#include "App/ContentDelivery/Fetching/Fetch.h"

namespace App::ContentDelivery {

std::string ContentDeliveryConfiguration::GetRemoteFileUrl(const std::string& fileName) const {
  return WithoutSlash(remoteUrlWithoutPostfix) + "/" + GetBaseUrlPostfix() + "/" + fileName;
}

std::string ContentDeliveryConfiguration::GetRemoteBundleUrl(const std::string& bundle) const {
  return GetRemoteFileUrl(platformFolder + "/" + bundle);
}

std::string ContentDeliveryConfiguration::GetLocalBundleUrl(const std::string& bundle) const {
  return "Bundles/" + GetBaseUrlPostfix() + "/" + platformFolder + "/" + bundle;
}

}  // namespace App::ContentDelivery
