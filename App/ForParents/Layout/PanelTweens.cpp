#include "App/ForParents/Layout/PanelTweens.h"

#include "UI/Tweens.h"

namespace App::ForParents::PanelTweens {
namespace {

using namespace Engine;

constexpr float Seconds = 0.3f;

float BeyondItsSide(const UI::RectTransform& box) {
  return box.Pivot().x > 0.5f ? box.Size().x : -box.Size().x;
}

std::function<void()> Deactivate(SceneObject& item) {
  return [&item] { item.SetActive(false); };
}

}  // namespace

void ShowWithSlide(SceneObject& item) {
  UI::RectTransform& box = UI::RectOf(item);
  box.At({BeyondItsSide(box), 0});
  item.SetActive(true);
  CompleteTweens(item);
  UI::SlideXTo(box, 0, Seconds).Ease(Ease::OutSine);
}

void HideWithSlide(SceneObject& item) {
  UI::RectTransform& box = UI::RectOf(item);
  item.SetActive(true);
  CompleteTweens(item);
  UI::SlideXTo(box, BeyondItsSide(box), Seconds).Ease(Ease::InSine).OnComplete(Deactivate(item));
}

}  // namespace App::ForParents::PanelTweens
