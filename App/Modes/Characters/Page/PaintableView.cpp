#include "App/Modes/Characters/Page/PaintableView.h"

#include "Motion/Tween.h"

namespace App::Characters {
namespace {

template <class T>
void DestroyObjectOf(const Ref<T>& part) {
  if (part) part->Object().Destroy();
}

}  // namespace

void PaintableView::Hide() const {
  for (const auto& view : {way, preview})
    if (view) view->Object().SetActive(false);
  if (paint) paint->Object().SetActive(false);
}

void PaintableView::DestroyTracing() const {
  DestroyObjectOf(way);
  DestroyObjectOf(paint);
}

void PaintableView::Destroy() const {
  DestroyTracing();
  DestroyObjectOf(preview);
}

void PaintableView::Clear() const {
  if (paint) paint->Clear();
}

void HintByBlink(SpriteRenderer& view, Color color, float time, const EaseFunction& easeIn,
                 const EaseFunction& easeOut) {
  const auto set = [&view](Color now) { view.SetColor(now); };
  StopHint(view);
  Sequence(view)
      .Append(AnimateBetween(view, set, White, color, time).Ease(easeIn))
      .Append(AnimateBetween(view, set, color, White, time).Ease(easeOut));
}

void StopHint(SpriteRenderer& view) {
  KillTweens(view);
  view.SetColor(White);
}

void FadeIn(SpriteRenderer& view, float seconds) {
  view.SetAlpha(0);
  AnimateBetween(
      view, [&view](float alpha) { view.SetAlpha(alpha); }, 0.0f, 1.0f, seconds)
      .Ease(Ease::InOutSine);
}

}  // namespace App::Characters
