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
      : manifestService_(manifestService), manifestConfigurations_(manifestConfigurations) {}

  // Fails for two configurations with one key, or one without a key.
  void Initialize() override;

  // None when there is none, or it was loaded as something else.
  template <class T>
  Engine::Task<std::shared_ptr<T>> GetManifestAsync(std::string cacheKey, Engine::CancellationToken token) {
    using Manifest = std::shared_ptr<T>;
    if (const auto cached = cachedManifests_.find(cacheKey); cached != cachedManifests_.end()) {
      const auto* manifest = std::any_cast<Manifest>(&cached->second);
      co_return manifest ? *manifest : nullptr;
    }
    const ManifestConfiguration* config = FindConfiguration(cacheKey);
    if (!config) co_return nullptr;
    const Manifest manifest = co_await manifestService_.GetManifestAsync<T>(*config, token);
    if (manifest) cachedManifests_[cacheKey] = manifest;
    co_return manifest;
  }

 private:
  const ManifestConfiguration* FindConfiguration(const std::string& cacheKey) const;

  ContentManifestService& manifestService_;
  const std::vector<ManifestConfiguration>& manifestConfigurations_;
  std::map<std::string, const ManifestConfiguration*> configLookup_;
  std::map<std::string, std::any> cachedManifests_;
};

}  // namespace App::ContentDelivery
