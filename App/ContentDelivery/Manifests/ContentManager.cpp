#include "App/ContentDelivery/Manifests/ContentManager.h"

namespace App::ContentDelivery {

using namespace Engine;

void ContentManager::Initialize() {
  for (const ManifestConfiguration& config : _manifestConfigurations)
    if (config.CacheKey.empty() || !_configLookup.emplace(config.CacheKey, &config).second)
      throw Failure("each manifest needs a key of its own: \"" + config.CacheKey + "\"");
}

const ManifestConfiguration* ContentManager::FindConfiguration(const std::string& cacheKey) const {
  const auto found = _configLookup.find(cacheKey);
  if (found != _configLookup.end()) return found->second;
  Log::Error("[ContentManager] No ManifestConfiguration found for key: " + cacheKey);
  return nullptr;
}

}  // namespace App::ContentDelivery
