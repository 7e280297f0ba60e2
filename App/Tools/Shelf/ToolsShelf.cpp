#include "App/Tools/Shelf/ToolsShelf.h"

#include <cmath>

#include "App/Shell/SafeArea.h"
#include "Toolkit/Screen/DeviceKind.h"
#include "Toolkit/Screen/ScreenUtils.h"
#include "UI/FollowScreen.h"

namespace App::Tools {

void ToolsShelf::OnCreated() {
  _animationCts = CancellationSource({Lifetime()});
  HideAsync(0, Lifetime(), false).Forget();
  CustomAwake();
  UI::FollowScreen({*this, &ToolsShelf::KeepPlace});
}

void ToolsShelf::KeepPlace() {
  CompleteTweens(shelf->Object());
  shelf->At({_isOut ? ShownX() : HiddenX(), shelf->AnchoredPosition().y});
}

// Long phones have round corners and a notch there.
float ToolsShelf::ShownX() {
  using namespace Toolkit;
  const bool isLongPhone = DeviceKindFor::Controls() == DeviceKind::LongPhone;
  return -Shell::FromRightSide(isLongPhone ? ScreenUtils::ScreenHeightUI(0.089f) : 0);
}

Task<> ToolsShelf::ShowAsync(float time, CancellationToken token) {
  _isOut = true;
  _commonSounds->PlaySound_ShelfAppear();
  container->SetActive(true);
  KillTweens(shelf->Object());
  co_await UI::SlideXTo(*shelf, ShownX(), time).Ease(easeShow).End(token);
}

Task<> ToolsShelf::HideAsync(float time, CancellationToken token, bool withAnimation) {
  _isOut = false;
  const Vec2 place = shelf->AnchoredPosition();
  KillTweens(shelf->Object());
  if (withAnimation && std::abs(place.x - HiddenX()) > DistanceToInstantHide) {
    _commonSounds->PlaySound_ShelfDisappear();
    co_await UI::SlideXTo(*shelf, HiddenX(), time).Ease(easeHide).End(token);
  } else {
    shelf->At({HiddenX(), place.y});
  }
  if (!_isOut) container->SetActive(false);
}

}  // namespace App::Tools
