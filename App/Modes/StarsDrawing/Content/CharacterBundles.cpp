#include "App/Modes/StarsDrawing/Content/CharacterBundles.h"

namespace App::StarsDrawing {

using namespace ContentDelivery;

Task<> DownloadedCharacter::UnpackData(CancellationToken token) {
  ActionClip = co_await GetAssetFromBundleAsync<SoundClip>(ActionSoundAssetPathProvider(), token);
  IdleClip = co_await GetAssetFromBundleAsync<SoundClip>(IdleSoundAssetPathProvider(), token);
  SkeletonDataAsset = co_await GetAssetFromBundleAsync<SkeletonAsset>(SkeletonDataAssetPathProvider(), token);
}

Task<> DownloadedCharacter::DisposeAsync() {
  ActionClip = IdleClip = nullptr;
  SkeletonDataAsset = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

Task<> DownloadedMenuCharacter::UnpackData(CancellationToken token) {
  CanUnpack();
  Icon = co_await GetAssetFromBundleAsync<Sprite>(LevelIconAssetPathProvider(AssetBundle->Name()), token);
}

Task<> DownloadedMenuCharacter::DisposeAsync() {
  Icon = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

}  // namespace App::StarsDrawing
