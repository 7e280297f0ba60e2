#pragma once
#include "App/ContentDelivery/ContentLoaderService.h"

namespace App::ContentDelivery {

// A JSON file that lists downloadable content of one kind.
struct ManifestConfiguration {
  std::string manifestFileName;      // on the server
  std::string cacheKey;              // what callers ask for; the last fetched one is saved under it
  std::string embeddedResourcePath;  // the one that came with the app
  bool useCache = false;             // the server isn't asked when there is one on the device
};

// Fetches manifests. Without a server the saved one holds, or the app's own.
class ContentManifestService : public Engine::Tracked {
 public:
  explicit ContentManifestService(ContentLoaderService& loader) : _loader(loader) {}

  // None when neither the server nor the device has a usable one.
  template <class T>
  Engine::Task<std::shared_ptr<T>> GetManifestAsync(ManifestConfiguration config,
                                                    Engine::CancellationToken token, Progress progress = {}) {
    const auto cached = LoadFromCache<T>(config.cacheKey, config.embeddedResourcePath);
    if (cached && config.useCache) co_return cached;
    const DocumentPlace place = PreferenceKey{config.cacheKey};
    const auto fetched = co_await _loader.GetFileAsync<T>(config.manifestFileName, place, token, progress);
    co_return fetched ? std::make_shared<T>(*fetched) : cached;
  }

  template <class T>
  std::shared_ptr<T> LoadFromCache(const std::string& cacheKey,
                                   const std::string& embeddedResourcePath) const {
    const auto known = FetchedDocument<T>::KeptOrPacked(PreferenceKey{cacheKey}, embeddedResourcePath);
    return known ? std::make_shared<T>(*known) : nullptr;
  }

 private:
  ContentLoaderService& _loader;
};

}  // namespace App::ContentDelivery
