#include "App/ContentDelivery/DownloadedBundles.h"

#include "Text/Localization.h"

namespace App::ContentDelivery {

using namespace Engine;

Task<> DownloadedCharacter::UnpackData(CancellationToken token) {
  actionSound = co_await GetAssetFromBundleAsync<SoundClip>(ActionSoundAssetPathProvider(), token);
  idleSound = co_await GetAssetFromBundleAsync<SoundClip>(IdleSoundAssetPathProvider(), token);
  background = co_await GetAssetFromBundleAsync<Sprite>(BackgroundAssetPathProvider(*assetBundle), token);
  characterSkeleton = co_await GetAssetFromBundleAsync<SkeletonAsset>(SkeletonAssetPathProvider(), token);
  finalSkeleton = co_await GetAssetFromBundleAsync<SkeletonAsset>(FinalSkeletonAssetPathProvider(), token);
  co_await UnpackVoiceOvers(Localization::Current().CurrentLanguage().code, token);
  if (!voiceOver || !fullVoiceOver) co_await UnpackVoiceOvers("en", token);
}

Task<> DownloadedCharacter::UnpackVoiceOvers(std::string languageCode, CancellationToken token) {
  voiceOver = co_await GetAssetFromBundleAsync<SoundClip>(VoiceOverPathProvider(languageCode), token);
  fullVoiceOver = co_await GetAssetFromBundleAsync<SoundClip>(FullVoiceOverPathProvider(languageCode), token);
}

Task<> DownloadedCharacter::DisposeAsync() {
  actionSound = idleSound = voiceOver = fullVoiceOver = nullptr;
  background = nullptr;
  characterSkeleton = finalSkeleton = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

Task<> DownloadedCharacterIcon::UnpackData(CancellationToken token) {
  characterIcon = co_await GetAssetFromBundleAsync<Sprite>(WorldIconAssetPathProvider(), token);
}

Task<> DownloadedCharacterIcon::DisposeAsync() {
  characterIcon = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

Task<> DownloadedWorld::UnpackData(CancellationToken token) {
  CheckBundle();
  background = co_await GetAssetFromBundleAsync<Sprite>(BackgroundAssetPathProvider(*assetBundle), token);
  galleryBackground = co_await GetAssetFromBundleAsync<Sprite>(GalleryAssetPathProvider(), token);
}

Task<> DownloadedWorld::DisposeAsync() {
  background = galleryBackground = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

Task<> DownloadedWorldIcon::UnpackData(CancellationToken token) {
  worldIcon = co_await GetAssetFromBundleAsync<Sprite>(WorldIconAssetPathProvider(), token);
}

Task<> DownloadedWorldIcon::DisposeAsync() {
  worldIcon = nullptr;
  return DownloadableAssetBundle::DisposeAsync();
}

}  // namespace App::ContentDelivery
