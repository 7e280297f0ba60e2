#pragma once
#include "App/ContentDelivery/ContentLoaderService.h"

namespace App::ContentDelivery {

// A JSON file that lists downloadable content of one kind.
struct ManifestConfiguration {
  std::string ManifestFileName;      // on the server
  std::string CacheKey;              // what callers ask for; the last fetched one is saved under it
  std::string EmbeddedResourcePath;  // the one that came with the app
  bool UseCache = false;             // the server isn't asked when there is one on the device
};

// Fetches manifests. Without a server the saved one holds, or the app's own.
class ContentManifestService : public Engine::Tracked {
 public:
  ContentManifestService(IInternetDataTransferChecker& checker, ContentLoaderService& loader)
      : _checker(checker), _loader(loader) {}

  // None when there is none anywhere.
  template <class T>
  Engine::Task<std::shared_ptr<T>> GetManifestAsync(ManifestConfiguration config,
                                                    Engine::CancellationToken token, Progress progress = {}) {
    const auto cached = LoadFromCache<T>(config.CacheKey, config.EmbeddedResourcePath);
    if (cached && config.UseCache) co_return cached;
    if (!co_await _checker.CheckConnectionAsync(token)) co_return cached;
    const auto fetched = co_await _loader.GetFileAsync<T>(config.ManifestFileName, token, progress);
    if (!fetched) co_return cached;
    Save(config.CacheKey, Engine::ToJson(*fetched));
    co_return std::make_shared<T>(*fetched);
  }

  template <class T>
  std::shared_ptr<T> LoadFromCache(const std::string& cacheKey,
                                   const std::string& embeddedResourcePath) const {
    if (const auto saved = Read<T>(ReadSaved(cacheKey), cacheKey)) return saved;
    return Read<T>(ReadEmbedded(embeddedResourcePath), embeddedResourcePath);
  }

 private:
  // One that can't be read is none.
  template <class T>
  static std::shared_ptr<T> Read(const std::string& text, const std::string& name) {
    if (text.empty()) return nullptr;
    try {
      return std::make_shared<T>(Engine::FromJson<T>(text));
    } catch (const Engine::Failure& failure) {
      Engine::Log::Warning("The manifest " + name + " can't be read: " + failure.what());
      return nullptr;
    }
  }
  static std::string ReadSaved(const std::string& cacheKey);
  static std::string ReadEmbedded(const std::string& path);
  static void Save(const std::string& cacheKey, const std::string& manifest);

  IInternetDataTransferChecker& _checker;
  ContentLoaderService& _loader;
};

}  // namespace App::ContentDelivery
