#pragma once
#include "Motion/Ease.h"
#include "Painting/ChannelCounter.h"

namespace App::Characters {

using namespace Engine;

// A part that is traced: the line that takes the paint, the way to follow below it, and the pale shape that
// stood there before.
struct PaintableView {
  Ref<PaintableTexture> paint;
  Ref<ChannelCounter> counter;
  Ref<SpriteRenderer> way, preview;

  bool IsActive() const { return paint && paint->Object().IsActive(); }
  void Hide() const;
  void DestroyTracing() const;  // the pale shape stays
  void Destroy() const;
  void Clear() const;
};

// Fades to the colour and back to white, once.
void HintByBlink(SpriteRenderer& view, Color color, float time, const EaseFunction& easeIn,
                 const EaseFunction& easeOut);
void StopHint(SpriteRenderer& view);
void FadeIn(SpriteRenderer& view, float seconds);

}  // namespace App::Characters
