#pragma once
#include "Async/Task.h"
#include "UI/ScrollRect.h"

namespace App::PixelDrawing {

using namespace Engine;

// On a row that scrolls: swings it from its far end to the beginning, so that a child sees that there is
// more. A finger stops it.
class ScrollAutoAnimator : public Component {
 public:
  float animationDuration = 2.5f, waitDuration = 0.3f;

  void StartScrollAnimation() { PlayAsync(_scrollCts.Restart()).Forget(); }
  void CancelScrollAnimation() { _scrollCts.Cancel(); }

  void OnUpdate() override;
  void OnDestroyed() override { CancelScrollAnimation(); }

 private:
  Task<> PlayAsync(CancellationToken token);

  CancellationSource _scrollCts;
};

}  // namespace App::PixelDrawing
