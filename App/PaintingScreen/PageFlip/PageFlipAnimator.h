#pragma once
#include "App/PaintingScreen/PageFlip/Book.h"
#include "App/SystemCapabilities/SystemCapabilitiesService.h"
#include "Audio/SoundEvent.h"
#include "Graphics/Camera.h"

namespace App::PaintingScreen {

// How a picture goes that the child begins anew:
//
// 1. The game photographs the screen (FullScreenSnapshotService) and hands the picture over.
// 2. It clears the canvas.
// 3. ClearProgressAsync takes the photograph away from over it.
class IClearProgressAnimator {
 public:
  virtual ~IClearProgressAnimator() = default;
  virtual void SetProgressSnapshot(Shared<Sprite> snapshot) = 0;
  virtual Task<> ClearProgressAsync() = 0;
};

// For devices with little memory.
class NoAnimationAnimator : public IClearProgressAnimator {
 public:
  void SetProgressSnapshot(Shared<Sprite>) override {}
  Task<> ClearProgressAsync() override { co_return; }
};

// Turns it over like a page, from the right edge to the left.
class PageFlipAnimator : public Component, public IClearProgressAnimator {
 public:
  static constexpr int AnimationFramesCount = 46;  // fixed steps

  Required<Book> book{*this, "book"};

  void SetProgressSnapshot(Shared<Sprite> snapshot) override { _pageSprite = std::move(snapshot); }
  Task<> ClearProgressAsync() override;

  void OnStart() override { RecordAsync(Lifetime()).Forget(); }

 private:
  // How the page turns on this device is kept as key frames, once for all.
  Task<> RecordAsync(CancellationToken token);
  void DrawOnlyUncovered() const;

  SoundEvent _flipPageSE{"Sounds/PageTurn"};
  Shared<Sprite> _pageSprite;
};

// What the camera sees, without the interface.
struct FullScreenSnapshotService {
  static Shared<Sprite> GetSnapshot(Camera& camera);
};

// Over the world and below the game's interface.
PageFlipAnimator& AddPageFlip(SceneObject& game);

// The scope's IClearProgressAnimator: this one where the device can afford it.
void BindClearProgressHandler(Scope::Builder& builder, PageFlipAnimator& pageFlipAnimator);

}  // namespace App::PaintingScreen
