#include "App/Tools/Shelf/ShelfPalette.h"

#include <algorithm>

#include "App/Tools/Shelf/ToolsShelf.h"
#include "Async/Waits.h"
#include "Toolkit/Screen/DeviceKind.h"
#include "UI/FollowScreen.h"

namespace App::Tools {
namespace {

constexpr float TailWidth = 17;
// Least distance of the tail's middle from the bubble's ends, for a round corner and half of the tail.
constexpr float TailFromEnd = 90;

}  // namespace

void ShelfPalette::OnCreated() {
  WaitForShines().Forget();
  UI::FollowScreen({*this, &ShelfPalette::FitScreen});
}

// Beside the shelf, which stands further in on long phones.
float ShelfPalette::DistanceFromEdge() {
  using namespace Toolkit;
  const bool isLongPhone = DeviceKindFor::Controls() == DeviceKind::LongPhone;
  return ToolsShelf::Width() + TailWidth + (isLongPhone ? ScreenUtils::ScreenHeightUI(0.09f) : 0);
}

void ShelfPalette::FitScreen() {
  auto& box = UI::RectOf(Object());
  box.At({-DistanceFromEdge(), box.AnchoredPosition().y});
}

// A low bubble rises to its button, or the tail would stand on its corner.
void ShelfPalette::StandBesideButton(float height) {
  const float y = std::max(0.0f, buttonY - std::max(0.0f, height / 2 - TailFromEnd));
  auto& box = UI::RectOf(Object());
  box.At({box.AnchoredPosition().x, y});
  tail->At(tail->Box().AnchoredPosition().x, buttonY - y);
}

void ShelfPalette::SetTouchable(bool isTouchable) {
  paletteCanvasGroup->blocksTouches = paletteCanvasGroup->isInteractable = isTouchable;
}

Task<> ShelfPalette::ShowAsync(CancellationToken token) {
  SceneObject& palette = Object();
  _isShown = true;
  palette.SetAsLastSibling();
  KillTweens(palette);
  KillTweens(*paletteCanvasGroup);
  paletteCanvasGroup->alpha = 1;
  palette.Place().SetLocalScale(0);
  const bool isOpen = co_await ScaleTo(palette, 1, AppearDuration).Ease(Ease::OutBack).End(token);
  if (isOpen && _isShown) SetTouchable(true);
}

Task<> ShelfPalette::HideAsync(CancellationToken token, bool withAnimation) {
  SceneObject& palette = Object();
  _isShown = false;
  palette.SetAsFirstSibling();
  SetTouchable(false);
  KillTweens(palette);
  KillTweens(*paletteCanvasGroup);
  if (!withAnimation) {
    palette.Place().SetLocalScale(0);
    co_return;
  }
  const Tween fade = UI::FadeTo(*paletteCanvasGroup, 0, DisappearDuration);
  co_await ScaleTo(palette, 0, DisappearDuration).Ease(Ease::InBack).End(token);
  co_await fade.End(token);
}

Task<> ShelfPalette::WaitForShines() {
  co_await WaitUntil([this] { return _tools->ShinesPrepared(); }, Lifetime());
  HandleShinesReady();
}

}  // namespace App::Tools
