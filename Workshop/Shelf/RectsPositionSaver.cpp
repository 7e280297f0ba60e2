#include "Workshop/Shelf/RectsPositionSaver.h"

#include "Async/Waits.h"
#include "Scene/Scenes.h"

namespace Workshop {
namespace {

Task<> TwoFrames() {
  co_await NextFrame();
  co_await NextFrame();
}

}  // namespace

RectProperty RectProperty::Of(const UI::RectTransform& rect) {
  return {rect.Pivot(), rect.AnchoredPosition(), rect.AnchorMax(), rect.AnchorMin(), rect.SizeDelta()};
}

void RectProperty::ApplyTo(UI::RectTransform& rect) const {
  rect.Pivot(pivot).Anchors(anchorMin, anchorMax).SizeDelta(sizeDelta).At(anchoredPosition);
}

Task<> RectsPositionSaver::SaveProperties() {
  _canvasProperties.clear();
  for (const SceneObject* root : {&Scenes::Current().Persistent(), &Scenes::Current().Root()})
    for (UI::RectTransform* rect : root->GetComponentsInChildren<UI::RectTransform>())
      _canvasProperties.push_back({*rect, RectProperty::Of(*rect)});
  return TwoFrames();
}

Task<> RectsPositionSaver::RevertRects() {
  if (_canvasProperties.empty()) co_return;
  co_await TwoFrames();
  for (const auto& [rect, property] : _canvasProperties)
    if (rect) property.ApplyTo(*rect);
  UI::ForceLayout();
}

}  // namespace Workshop
