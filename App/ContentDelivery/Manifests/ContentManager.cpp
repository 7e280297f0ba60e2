#include "App/ContentDelivery/Manifests/ContentManager.h"

namespace App::ContentDelivery {

using namespace Engine;

void ContentManager::Initialize() {
  for (const ManifestConfiguration& config : _manifestConfigurations)
    if (config.cacheKey.empty() || !_configLookup.emplace(config.cacheKey, &config).second)
      throw Failure("each manifest needs a key of its own: \"" + config.cacheKey + "\"");
}

const ManifestConfiguration* ContentManager::FindConfiguration(const std::string& cacheKey) const {
  const auto found = _configLookup.find(cacheKey);
  if (found != _configLookup.end()) return found->second;
  Log::Error("[ContentManager] No ManifestConfiguration found for key: " + cacheKey);
  return nullptr;
}

}  // namespace App::ContentDelivery
