#include "App/ContentDelivery/DownloadedBundles.h"

#include "Text/Localization.h"

namespace App::ContentDelivery {

using namespace Engine;

Task<> DownloadedLevel::UnpackData(CancellationToken token) {
  ActionSound = co_await GetAssetFromBundleAsync<SoundClip>(ActionSoundAssetPathProvider(), token);
  IdleSound = co_await GetAssetFromBundleAsync<SoundClip>(IdleSoundAssetPathProvider(), token);
  Background = co_await GetAssetFromBundleAsync<Sprite>(BackgroundAssetPathProvider(*AssetBundle), token);
  CharacterSkeleton = co_await GetAssetFromBundleAsync<SkeletonAsset>(SkeletonAssetPathProvider(), token);
  FinalSkeleton = co_await GetAssetFromBundleAsync<SkeletonAsset>(FinalSkeletonAssetPathProvider(), token);
  co_await UnpackVoiceOvers(Localization::Current().CurrentLanguage().code, token);
  if (!VoiceOver || !FullVoiceOver) co_await UnpackVoiceOvers("en", token);
}

Task<> DownloadedLevel::UnpackVoiceOvers(std::string languageCode, CancellationToken token) {
  VoiceOver = co_await GetAssetFromBundleAsync<SoundClip>(VoiceOverPathProvider(languageCode), token);
  FullVoiceOver = co_await GetAssetFromBundleAsync<SoundClip>(FullVoiceOverPathProvider(languageCode), token);
}

Task<> DownloadedLevel::DisposeAsync() {
  ActionSound = IdleSound = VoiceOver = FullVoiceOver = nullptr;
  Background = nullptr;
  CharacterSkeleton = FinalSkeleton = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

Task<> DownloadedLevelIcon::UnpackData(CancellationToken token) {
  LevelIcon = co_await GetAssetFromBundleAsync<Sprite>(WorldIconAssetPathProvider(), token);
}

Task<> DownloadedLevelIcon::DisposeAsync() {
  LevelIcon = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

Task<> DownloadedWorld::UnpackData(CancellationToken token) {
  CanUnpack();
  Background = co_await GetAssetFromBundleAsync<Sprite>(BackgroundAssetPathProvider(*AssetBundle), token);
  GalleryBackground = co_await GetAssetFromBundleAsync<Sprite>(GalleryAssetPathProvider(), token);
}

Task<> DownloadedWorld::DisposeAsync() {
  Background = GalleryBackground = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

Task<> DownloadedWorldIcon::UnpackData(CancellationToken token) {
  WorldIcon = co_await GetAssetFromBundleAsync<Sprite>(WorldIconAssetPathProvider(), token);
}

Task<> DownloadedWorldIcon::DisposeAsync() {
  WorldIcon = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

}  // namespace App::ContentDelivery
