#pragma once
#include <optional>

#include "App/ContentDelivery/BundleAssetPaths.h"
#include "App/ContentDelivery/Fetching/Bounds.h"

namespace App::ContentDelivery {

// A bundle in memory and what was read from it. Each kind of bundle has its own wrapper with fields for its
// assets: UnpackData fills them, DisposeAsync lets go of them and then of the bundle.
class DownloadableAssetBundle : public Engine::Tracked {
 public:
  std::shared_ptr<Engine::Bundle> assetBundle;
  std::optional<Engine::CompletionSource<>> disposeCompletionSource;  // there as soon as disposal begins
  Engine::Event<> onDispose;

  void SetData(std::shared_ptr<Engine::Bundle> data) { assetBundle = std::move(data); }
  virtual Engine::Task<> UnpackData(Engine::CancellationToken token) = 0;
  virtual bool IsUsable() const { return true; }  // whether what matters most was in it
  virtual Engine::Task<> DisposeAsync();

 protected:
  // None when there is no such asset of that kind.
  template <class T>
  Engine::Task<std::shared_ptr<T>> GetAssetFromBundleAsync(const IPathProvider& path,
                                                           Engine::CancellationToken token) {
    CheckBundle();
    const auto asset = co_await assetBundle->Load<T>(path.Path());
    token.ThrowIfCancelled();
    co_return asset;
  }
  void CheckBundle() const;
  virtual std::size_t MostPixels() const { return Bounds::PixelsInAll; }
};

// A bundle with the icon of a menu's card.
class IconBundle : public DownloadableAssetBundle {
 protected:
  std::size_t MostPixels() const override { return Bounds::IconPixels; }
};

}  // namespace App::ContentDelivery
