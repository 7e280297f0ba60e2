#pragma once
#include <any>
#include <map>

#include "App/ContentDelivery/Manifests/ContentManifestService.h"
#include "Injection/Roles.h"

namespace App::ContentDelivery {

// Loads each manifest once a run.
class ContentManager : public Engine::Tracked, public Engine::IInitializable {
 public:
  ContentManager(ContentManifestService& manifestService,
                 const std::vector<ManifestConfiguration>& manifestConfigurations)
      : _manifestService(manifestService), _manifestConfigurations(manifestConfigurations) {}

  // Fails for two configurations with one key, or one without a key.
  void Initialize() override;

  // None when there is no such manifest, or when it was loaded as another type.
  template <class T>
  Engine::Task<std::shared_ptr<T>> GetManifestAsync(std::string cacheKey, Engine::CancellationToken token) {
    using Manifest = std::shared_ptr<T>;
    if (const auto cached = _cachedManifests.find(cacheKey); cached != _cachedManifests.end()) {
      const auto* manifest = std::any_cast<Manifest>(&cached->second);
      co_return manifest ? *manifest : nullptr;
    }
    const ManifestConfiguration* config = FindConfiguration(cacheKey);
    if (!config) co_return nullptr;
    const Manifest manifest = co_await _manifestService.GetManifestAsync<T>(*config, token);
    if (manifest) _cachedManifests[cacheKey] = manifest;
    co_return manifest;
  }

 private:
  const ManifestConfiguration* FindConfiguration(const std::string& cacheKey) const;

  ContentManifestService& _manifestService;
  const std::vector<ManifestConfiguration>& _manifestConfigurations;
  std::map<std::string, const ManifestConfiguration*> _configLookup;
  std::map<std::string, std::any> _cachedManifests;
};

}  // namespace App::ContentDelivery
