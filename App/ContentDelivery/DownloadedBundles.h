#pragma once
#include "App/ContentDelivery/DownloadableAssetBundle.h"
#include "Audio/SoundEvent.h"
#include "Graphics/Sprite.h"
#include "Skeleton/SkeletonAsset.h"

namespace App::ContentDelivery {

// The bundles of the character mode's worlds and levels. What a bundle doesn't have stays empty.
class DownloadedLevel : public DownloadableAssetBundle {
 public:
  Engine::SharedClip ActionSound;
  Engine::SharedClip IdleSound;
  Engine::Shared<Engine::Sprite> Background;  // for those who can't stand just anywhere in their world
  std::shared_ptr<Engine::SkeletonAsset> CharacterSkeleton;
  std::shared_ptr<Engine::SkeletonAsset> FinalSkeleton;
  // In the app's language; in English unless both are there.
  Engine::SharedClip VoiceOver;
  Engine::SharedClip FullVoiceOver;

  Engine::Task<> UnpackData(Engine::CancellationToken token) override;
  Engine::Task<> DisposeAsync() override;

 private:
  Engine::Task<> UnpackVoiceOvers(std::string languageCode, Engine::CancellationToken token);
};

class DownloadedLevelIcon : public IconBundle {
 public:
  Engine::Shared<Engine::Sprite> LevelIcon;

  Engine::Task<> UnpackData(Engine::CancellationToken token) override;
  Engine::Task<> DisposeAsync() override;
};

class DownloadedWorld : public DownloadableAssetBundle {
 public:
  Engine::Shared<Engine::Sprite> Background;  // one of several, chosen when it is unpacked
  Engine::Shared<Engine::Sprite> GalleryBackground;

  Engine::Task<> UnpackData(Engine::CancellationToken token) override;
  Engine::Task<> DisposeAsync() override;
};

class DownloadedWorldIcon : public IconBundle {
 public:
  Engine::Shared<Engine::Sprite> WorldIcon;

  Engine::Task<> UnpackData(Engine::CancellationToken token) override;
  Engine::Task<> DisposeAsync() override;
};

}  // namespace App::ContentDelivery
