#pragma once
#include "App/ContentDelivery/BundlePaths.h"
#include "Assets/Bundle.h"

namespace App::ContentDelivery {

// The names of assets in their bundles.
struct ActionSoundAssetPathProvider : FixedPath {
  ActionSoundAssetPathProvider() : FixedPath("action") {}
};
struct IdleSoundAssetPathProvider : FixedPath {
  IdleSoundAssetPathProvider() : FixedPath("idle") {}
};
struct SkeletonAssetPathProvider : FixedPath {
  SkeletonAssetPathProvider() : FixedPath("spine") {}
};
struct FinalSkeletonAssetPathProvider : FixedPath {
  FinalSkeletonAssetPathProvider() : FixedPath("spine-final") {}
};
struct VoiceOverPathProvider : FixedPath {
  explicit VoiceOverPathProvider(const std::string& languageCode) : FixedPath("vo-" + languageCode) {}
};
struct FullVoiceOverPathProvider : FixedPath {
  explicit FullVoiceOverPathProvider(const std::string& languageCode)
      : FixedPath("vo-full-" + languageCode) {}
};
struct WorldIconAssetPathProvider : FixedPath {
  WorldIconAssetPathProvider() : FixedPath("icon") {}
};
struct GalleryAssetPathProvider : FixedPath {
  GalleryAssetPathProvider() : FixedPath("gallary_bg") {}
};
struct CharacterIconAssetPathProvider : FixedPath {
  explicit CharacterIconAssetPathProvider(const std::string& bundleName)
      : FixedPath(Engine::WithoutEnding(Engine::ShortName(bundleName))) {}
};

// One of a world's or a character's backgrounds bg_1, bg_2 and so on. Each call of Path chooses at random.
class BackgroundAssetPathProvider : public IPathProvider {
 public:
  explicit BackgroundAssetPathProvider(const Engine::Bundle& backgroundsBundle);
  std::string Path() const override;

 private:
  int _count = 0;
};

}  // namespace App::ContentDelivery
