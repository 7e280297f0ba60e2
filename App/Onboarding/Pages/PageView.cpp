#include "App/Onboarding/Pages/PageView.h"

#include "UI/Tweens.h"

namespace App::Onboarding {

Task<> PageView::ShowPageAsync(CancellationToken token) {
  UI::RectTransform& page = UI::RectOf(Object());
  page.At({_canvasSize.x, page.AnchoredPosition().y});
  Object().SetActive(true);
  PushOut(*Object().Parent()->Children()[Object().SiblingIndex() - 1]);
  co_await UI::SlideTo(*this, {0, 0}, tweenDuration).End(token);
}

void PageView::PushOut(SceneObject& pageBefore) const {
  UI::SlideXTo(UI::RectOf(pageBefore), -_canvasSize.x, tweenDuration);
}

void YearButton::OnCreated() {
  for (const UI::Button* look : {&*button->enabledButton, &*button->disabledButton})
    look->Picture().HitAlpha(0.1f);
  button->onClickedDisabled.Add(*this, &YearButton::InvokeEvent);
  SetIsSelected(false);
}

}  // namespace App::Onboarding
