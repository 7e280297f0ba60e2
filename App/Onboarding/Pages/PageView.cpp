#include "App/Onboarding/Pages/PageView.h"

#include "UI/Tweens.h"

namespace App::Onboarding {

Task<> PageView::ShowPageAsync(CancellationToken token) {
  UI::RectTransform& page = UI::RectOf(Object());
  page.At({_canvasSize.x, page.AnchoredPosition().y});
  Object().SetActive(true);
  co_await UI::SlideTo(*this, {0, 0}, _tweenDuration).End(token);
}

void YearButton::OnCreated() {
  _button->OnClicked_Disabled.Add(*this, &YearButton::InvokeEvent);
  SetIsSelected(false);
}

}  // namespace App::Onboarding
