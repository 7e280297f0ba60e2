#include "UI/Tweens.h"

namespace Engine::UI {

Tween SlideTo(const Component& part, Vec2 anchoredPosition, float seconds) {
  RectTransform* rect = &RectOf(part.Object());
  return Animate(
      part.Object(), [=] { return rect->AnchoredPosition(); }, [=](Vec2 at) { rect->At(at); },
      anchoredPosition, seconds);
}

Tween SlideXTo(const Component& part, float x, float seconds) {
  RectTransform* rect = &RectOf(part.Object());
  return Animate(
      part.Object(), [=] { return rect->AnchoredPosition().x; },
      [=](float now) { rect->At({now, rect->AnchoredPosition().y}); }, x, seconds);
}

Tween SlideYTo(const Component& part, float y, float seconds) {
  RectTransform* rect = &RectOf(part.Object());
  return Animate(
      part.Object(), [=] { return rect->AnchoredPosition().y; },
      [=](float now) { rect->At({rect->AnchoredPosition().x, now}); }, y, seconds);
}

Tween ResizeTo(const Component& part, Vec2 size, float seconds) {
  RectTransform* rect = &RectOf(part.Object());
  return Animate(
      part.Object(), [=] { return rect->Size(); }, [=](Vec2 now) { rect->Size(now); }, size, seconds);
}

Tween FadeTo(CanvasGroup& group, float alpha, float seconds) {
  return Animate(group, [&] { return group.alpha; }, [&](float now) { group.alpha = now; }, alpha, seconds);
}

Tween FadeTo(Graphic& graphic, float alpha, float seconds) {
  return Animate(
      graphic, [&] { return graphic.GetColor().a; }, [&](float now) { graphic.SetAlpha(now); }, alpha,
      seconds);
}

Tween ColorTo(Graphic& graphic, Color color, float seconds) {
  return Tween::Play(graphic, seconds,
                     [&graphic, color, from = std::optional<Color>()](float share, int) mutable {
                       if (!from) from = graphic.GetColor();
                       graphic.SetColor(Lerp(*from, color, share));
                     });
}

}  // namespace Engine::UI
