#pragma once
#include "App/ContentDelivery/DownloadableAssetBundle.h"
#include "Audio/SoundEvent.h"
#include "Graphics/Sprite.h"
#include "Skeleton/SkeletonAsset.h"

namespace App::ContentDelivery {

// The bundles of the character mode's worlds and characters. What a bundle doesn't have stays empty.
class DownloadedCharacter : public DownloadableAssetBundle {
 public:
  Engine::SharedClip actionSound;
  Engine::SharedClip idleSound;
  Engine::Shared<Engine::Sprite> background;  // for those who can't stand just anywhere in their world
  std::shared_ptr<Engine::SkeletonAsset> characterSkeleton;
  std::shared_ptr<Engine::SkeletonAsset> finalSkeleton;
  // Both in the app's language, or else both in English.
  Engine::SharedClip voiceOver;
  Engine::SharedClip fullVoiceOver;

  Engine::Task<> UnpackData(Engine::CancellationToken token) override;
  bool IsUsable() const override { return characterSkeleton != nullptr; }
  Engine::Task<> DisposeAsync() override;

 private:
  Engine::Task<> UnpackVoiceOvers(std::string languageCode, Engine::CancellationToken token);
};

class DownloadedCharacterIcon : public IconBundle {
 public:
  Engine::Shared<Engine::Sprite> characterIcon;

  Engine::Task<> UnpackData(Engine::CancellationToken token) override;
  bool IsUsable() const override { return characterIcon != nullptr; }
  Engine::Task<> DisposeAsync() override;
};

class DownloadedWorld : public DownloadableAssetBundle {
 public:
  Engine::Shared<Engine::Sprite> background;  // one of several, chosen when it is unpacked
  Engine::Shared<Engine::Sprite> galleryBackground;

  Engine::Task<> UnpackData(Engine::CancellationToken token) override;
  Engine::Task<> DisposeAsync() override;
};

class DownloadedWorldIcon : public IconBundle {
 public:
  Engine::Shared<Engine::Sprite> worldIcon;

  Engine::Task<> UnpackData(Engine::CancellationToken token) override;
  bool IsUsable() const override { return worldIcon != nullptr; }
  Engine::Task<> DisposeAsync() override;
};

}  // namespace App::ContentDelivery
