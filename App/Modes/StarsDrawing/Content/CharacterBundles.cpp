#include "App/Modes/StarsDrawing/Content/CharacterBundles.h"

namespace App::StarsDrawing {

using namespace ContentDelivery;

Task<> DownloadedStars::UnpackData(CancellationToken token) {
  actionClip = co_await GetAssetFromBundleAsync<SoundClip>(ActionSoundAssetPathProvider(), token);
  idleClip = co_await GetAssetFromBundleAsync<SoundClip>(IdleSoundAssetPathProvider(), token);
  skeletonDataAsset = co_await GetAssetFromBundleAsync<SkeletonAsset>(SkeletonDataAssetPathProvider(), token);
}

Task<> DownloadedStars::DisposeAsync() {
  actionClip = idleClip = nullptr;
  skeletonDataAsset = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

Task<> DownloadedStarsIcon::UnpackData(CancellationToken token) {
  CheckBundle();
  icon = co_await GetAssetFromBundleAsync<Sprite>(CharacterIconAssetPathProvider(assetBundle->Name()), token);
}

Task<> DownloadedStarsIcon::DisposeAsync() {
  icon = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

}  // namespace App::StarsDrawing
