#include "App/Onboarding/Pages/PageView.h"

#include "UI/Tweens.h"

namespace App::Onboarding {

Task<> PageView::ShowPageAsync(CancellationToken token) {
  UI::RectTransform& page = UI::RectOf(Object());
  page.At({_canvasSize.x, page.AnchoredPosition().y});
  Object().SetActive(true);
  PushOut(*Object().Parent()->Children()[Object().SiblingIndex() - 1]);
  co_await UI::SlideTo(*this, {0, 0}, _tweenDuration).End(token);
}

void PageView::PushOut(SceneObject& pageBefore) const {
  UI::SlideXTo(UI::RectOf(pageBefore), -_canvasSize.x, _tweenDuration);
}

void YearButton::OnCreated() {
  for (const UI::Button* look : {&*_button->EnabledButton, &*_button->DisabledButton})
    look->Picture().HitAlpha(0.1f);
  _button->OnClicked_Disabled.Add(*this, &YearButton::InvokeEvent);
  SetIsSelected(false);
}

}  // namespace App::Onboarding
