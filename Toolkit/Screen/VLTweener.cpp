#include "Toolkit/Screen/VLTweener.h"

#include "UI/Tweens.h"

namespace Toolkit::VLTweener {
namespace {

using namespace Engine;

constexpr float Seconds = 0.3f;

std::function<void()> Deactivate(SceneObject& item) {
  return [&item] { item.SetActive(false); };
}

}  // namespace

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

}  // namespace Toolkit::VLTweener
