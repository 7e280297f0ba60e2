#pragma once
#include "App/ContentDelivery/BundlePaths.h"
#include "App/ContentDelivery/Fetching/FetchedDocument.h"
#include "App/ContentDelivery/InternetDataTransferChecker.h"
#include "Assets/BundleCache.h"

namespace App::ContentDelivery {

// Brings bundles into memory. The first of these that there is counts:
// 1. the copy that was once downloaded, whatever its version,
// 2. the copy that came with the app,
// 3. the server's, which is kept from then on.
class ContentLoaderService : public Engine::Tracked {
 public:
  ContentLoaderService(const ContentDeliveryConfiguration& server, IInternetDataTransferChecker& checker,
                       ILoggingService& log)
      : _server(server), _checker(checker), _log(log) {}

  // Any version; none when there is no sound one.
  Engine::Task<std::shared_ptr<Engine::Bundle>> OpenFromDeviceAsync(DownloadableData data);
  // None when it can't be had, or when the download was cancelled. Fails when the disk is full.
  Engine::Task<std::shared_ptr<Engine::Bundle>> DownloadAsync(DownloadableData data,
                                                              Engine::CancellationToken token,
                                                              Progress progress);
  // Whether any version is on the device.
  Engine::Task<bool> DataCachedAsync(DownloadableData data, Engine::CancellationToken token);
  // Deletes the downloaded copy, so that the bundle is fetched anew.
  void Drop(const std::string& url) { Engine::BundleCache::Current().Remove(url); }

  // A document of the server, kept from now on. None when no usable one is to be had.
  template <class T>
  Engine::Task<std::optional<T>> GetFileAsync(std::string fileName, DocumentPlace place,
                                              Engine::CancellationToken token, Progress progress = {}) {
    if (!co_await _checker.CheckConnectionAsync(token)) co_return std::nullopt;
    const std::string url = _server.GetRemoteFileUrl(fileName);
    try {
      const auto document = co_await FetchedDocument<T>::Fetch(url, token, progress);
      co_await document.Keep(place, token);
      co_return document.content;
    } catch (const Engine::Failure& failure) {
      ReportFailure(url, failure.what());
    } catch (const Engine::Cancelled&) {
      _log.LogWarning("Operation cancelled");
    }
    co_return std::nullopt;
  }

 private:
  Engine::Task<std::shared_ptr<Engine::Bundle>> OpenPackagedAsync(std::string bundle);
  void ReportFailure(const std::string& url, const std::string& error) const;

  const ContentDeliveryConfiguration& _server;
  IInternetDataTransferChecker& _checker;
  ILoggingService& _log;
};

}  // namespace App::ContentDelivery
