#include "Toolkit/Screen/VLTweener.h"

#include "Async/Waits.h"
#include "Toolkit/Collections/Collections.h"
#include "UI/Tweens.h"

namespace Toolkit::VLTweener {
namespace {

using namespace Engine;

constexpr float Seconds = 0.3f;

std::function<void()> Deactivate(SceneObject& item) {
  return [&item] { item.SetActive(false); };
}

void ChangePlaces(const Ref<SceneObject>& first, const Ref<SceneObject>& second, float duration,
                  const EaseFunction& ease) {
  if (!first || !second) return;
  const Vec2 from = first->Place().LocalPosition().XY(), to = second->Place().LocalPosition().XY();
  MoveLocalTo(*first, to, duration).Ease(ease);
  MoveLocalTo(*second, from, duration).Ease(ease);
}

Task<> Shuffle(std::vector<Ref<SceneObject>> items, int count, float duration, EaseFunction ease) {
  for (int cycle = 0; cycle < count; ++cycle) {
    Collections::Shuffle(items);
    for (std::size_t i = 0; i + 1 < items.size(); i += 2)
      ChangePlaces(items[i], items[i + 1], duration, ease);
    co_await Delay(duration);
  }
}

}  // namespace

void ShowWithScale(SceneObject& item) {
  item.Place().SetLocalScale(0);
  item.SetActive(true);
  CompleteTweens(item);
  ScaleTo(item, 1, Seconds).Ease(Ease::OutSine);
}

void HideWithScale(SceneObject& item) {
  CompleteTweens(item);
  ScaleTo(item, 0, Seconds).Ease(Ease::InSine).OnComplete([&item] {
    item.Place().SetLocalScale(1);
    item.SetActive(false);
  });
}

void ShowWithSlide(SceneObject& item) {
  UI::RectTransform& box = UI::RectOf(item);
  box.At({-box.Size().x, 0});
  item.SetActive(true);
  CompleteTweens(item);
  UI::SlideXTo(box, 0, Seconds).Ease(Ease::OutSine);
}

void HideWithSlide(SceneObject& item) {
  UI::RectTransform& box = UI::RectOf(item);
  item.SetActive(true);
  CompleteTweens(item);
  UI::SlideXTo(box, -box.Size().x, Seconds).Ease(Ease::InSine).OnComplete(Deactivate(item));
}

void ShuffleAnimation(std::vector<Ref<SceneObject>> items, int count, float duration,
                      const EaseFunction& ease) {
  Shuffle(std::move(items), count, duration, ease).Forget();
}

}  // namespace Toolkit::VLTweener
