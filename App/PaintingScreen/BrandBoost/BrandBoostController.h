#pragma once
#include "App/Popups/PopupCanvasProvider.h"
#include "Async/Task.h"
#include "Audio/SoundEvent.h"
#include "Skeleton/SkeletonGraphic.h"

namespace App::PaintingScreen {

using namespace Engine;

// The mascot on its visit: its animations say themselves when they sound.
class BrandBoostView : public Component {
 public:
  Task<> AppearAsync(int way, CancellationToken token);
  Task<> ActAsync(int way, CancellationToken token);
  Task<> HideAsync(CancellationToken token);

  void OnCreated() override;

 private:
  Task<> PlayAnimationAsync(std::string animation, CancellationToken token);
  void PlaySound(const std::string& name);

  UI::SkeletonGraphic* _skeletonAnimation = nullptr;  // on the same object
  SoundEvent _sound;
};

// For games: when a picture is finished, the mascot comes by, does something funny and goes.
class BrandBoostController : public Tracked, public IDisposable {
 public:
  explicit BrandBoostController(const Popups::IPopupCanvasProvider& canvas) : _canvas(canvas) {}
  ~BrandBoostController() override { Release(); }

  void SawnView();  // so that it needn't be made at the moment of joy
  // Ends when the mascot is gone, or as soon as it comes again. Never with a failure.
  Task<> ShowAnimationAsync();
  void Release();
  void Dispose() override { Release(); }

 private:
  Task<> PlayVisit(CancellationToken token);

  const Popups::IPopupCanvasProvider& _canvas;
  CancellationSource _source;
  Ref<BrandBoostView> _cachedView;
  Random _random{std::uint64_t(OfRun<Random>().Range(0, 1 << 30))};
};

}  // namespace App::PaintingScreen
