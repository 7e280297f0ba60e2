#pragma once
#include "App/ContentDelivery/BundlePaths.h"
#include "App/ContentDelivery/InternetDataTransferChecker.h"
#include "Assets/BundleCache.h"
#include "Storage/Json.h"

namespace App::ContentDelivery {

using Progress = std::function<void(float)>;  // 0 to 1

// Brings bundles into memory. It takes the first of these that there is:
// 1. the copy that was once downloaded, whatever its version,
// 2. the copy that came with the app,
// 3. the server's, which is kept from then on.
class ContentLoaderService : public Engine::Tracked {
 public:
  ContentLoaderService(const ContentDeliveryConfiguration& server, IInternetDataTransferChecker& checker,
                       ILoggingService& log)
      : _server(server), _checker(checker), _log(log) {}

  // None when there is none to be had, or when it was cancelled.
  Engine::Task<std::shared_ptr<Engine::Bundle>> GetBundleAsync(DownloadableData data,
                                                               Engine::CancellationToken token,
                                                               Progress progress = {});
  // Whether any version is on the device: GetBundleAsync takes that one.
  Engine::Task<bool> DataCachedAsync(DownloadableData data, Engine::CancellationToken token);
  // What was downloaded of it, so that it is fetched anew.
  void Drop(const std::string& url) { Engine::BundleCache::Current().Remove(url); }

  // A JSON file of the server. None when that failed or what came is something else: a hotel's network
  // answers everything until one has logged in.
  template <class T>
  Engine::Task<std::optional<T>> GetFileAsync(std::string fileName, Engine::CancellationToken token,
                                              Progress progress = {}) {
    const auto text = co_await GetTextAsync(fileName, token, progress);
    if (!text) co_return std::nullopt;
    try {
      co_return Engine::FromJson<T>(*text);
    } catch (const Engine::Failure& failure) {
      _log.LogError("Unusable answer for " + fileName + ": " + failure.what());
    }
    co_return std::nullopt;
  }

 private:
  Engine::Task<std::shared_ptr<Engine::Bundle>> OpenPackagedAsync(std::string bundle);
  Engine::Task<std::shared_ptr<Engine::Bundle>> DownloadAsync(DownloadableData data,
                                                              Engine::CancellationToken token,
                                                              Progress progress);
  Engine::Task<std::optional<std::string>> GetTextAsync(std::string fileName, Engine::CancellationToken token,
                                                        Progress progress);
  void ReportFailure(const std::string& url, const std::string& error) const;

  const ContentDeliveryConfiguration& _server;
  IInternetDataTransferChecker& _checker;
  ILoggingService& _log;
};

}  // namespace App::ContentDelivery
