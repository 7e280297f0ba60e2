#include "App/ContentDelivery/Manifests/ContentManager.h"

namespace App::ContentDelivery {

using namespace Engine;

void ContentManager::Initialize() {
  for (const ManifestConfiguration& config : manifestConfigurations_)
    if (config.CacheKey.empty() || !configLookup_.emplace(config.CacheKey, &config).second)
      throw Failure("each manifest needs a key of its own: \"" + config.CacheKey + "\"");
}

const ManifestConfiguration* ContentManager::FindConfiguration(const std::string& cacheKey) const {
  const auto found = configLookup_.find(cacheKey);
  if (found != configLookup_.end()) return found->second;
  Log::Error("[ContentManager] No ManifestConfiguration found for key: " + cacheKey);
  return nullptr;
}

}  // namespace App::ContentDelivery
