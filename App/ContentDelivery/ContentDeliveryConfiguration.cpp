#include "App/ContentDelivery/ContentDeliveryConfiguration.h"

namespace App::ContentDelivery {

std::string ContentDeliveryConfiguration::RemoteFileUrl(const std::string& fileName) const {
  const std::string base =
      RemoteUrlWithoutPostfix.substr(0, RemoteUrlWithoutPostfix.find_last_not_of('/') + 1);
  return base + "/" + BaseUrlPostfix() + "/" + fileName;
}

std::string ContentDeliveryConfiguration::RemoteBundleUrl(const std::string& bundle) const {
  return RemoteFileUrl(AndroidPlatformPostfix + "/" + bundle);
}

std::string ContentDeliveryConfiguration::LocalBundlePath(const std::string& bundle) const {
  return "Bundles/" + BaseUrlPostfix() + "/" + AndroidPlatformPostfix + "/" + bundle;
}

}  // namespace App::ContentDelivery
