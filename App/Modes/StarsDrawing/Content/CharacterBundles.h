#pragma once
#include "App/ContentDelivery/DownloadableAssetBundle.h"
#include "App/Modes/StarsDrawing/Content/StarsManifest.h"
#include "Audio/SoundEvent.h"
#include "Graphics/Sprite.h"
#include "Skeleton/SkeletonAsset.h"

namespace App::StarsDrawing {

using namespace Engine;

inline const std::string FolderOfBundles = "StarsDrawing";

struct CharacterPathProvider : ContentDelivery::FixedPath {
  CharacterPathProvider(const std::string& category, const std::string& character)
      : FixedPath(FolderOfBundles + "/" + category + "/" + character + "/" + character + ".bundle") {}
};
struct CharacterIconPathProvider : ContentDelivery::FixedPath {
  CharacterIconPathProvider(const std::string& category, const CharacterInfo& info)
      : FixedPath(FolderOfBundles + "/" + category + "/" + info.name + "/" + info.name + "-icon.bundle") {}
};
struct SkeletonDataAssetPathProvider : ContentDelivery::FixedPath {
  SkeletonDataAssetPathProvider() : FixedPath("spine_SkeletonData") {}
};

// A character for the game.
class DownloadedCharacter : public ContentDelivery::DownloadableAssetBundle {
 public:
  SharedClip ActionClip;
  SharedClip IdleClip;
  std::shared_ptr<SkeletonAsset> SkeletonDataAsset;

  Task<> UnpackData(CancellationToken token) override;
  Task<> DisposeAsync() override;
};

// What the menu shows of it.
class DownloadedMenuCharacter : public ContentDelivery::IconBundle {
 public:
  Shared<Sprite> Icon;

  Task<> UnpackData(CancellationToken token) override;
  Task<> DisposeAsync() override;
};

}  // namespace App::StarsDrawing
