#include "App/Onboarding/Pages/Page.h"

namespace App::Onboarding {

Task<> Page::DisablePageAsync(CancellationToken) {
  services_.analytics.SendEventOnPageClose(name_);
  view_->SetActive(false);
  return Finished();
}

Task<> Page::SlideIn(PageView& view, CancellationToken token) {
  view.SetHidePosition(services_.viewInstances.OnboardingCanvas->Box().Size());
  Play(view.arrivalSound);
  return view.ShowPageAsync(token);
}

void Page::SkipPage() {
  PlayTap();
  Analytics().SendEventSkipButton();
  OnNextPage();
}

}  // namespace App::Onboarding
