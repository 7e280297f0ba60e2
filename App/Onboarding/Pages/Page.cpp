#include "App/Onboarding/Pages/Page.h"

namespace App::Onboarding {

Task<> Page::DisablePageAsync(CancellationToken) {
  _services.analytics.SendEventOnPageClose(_name);
  _view->SetActive(false);
  return Finished();
}

Task<> Page::SlideIn(PageView& view, CancellationToken token) {
  view.SetCanvasSize(_services.viewInstances.onboardingCanvas->Box().Size());
  view.arrivalSound.Play();
  return view.ShowPageAsync(token);
}

void Page::SkipPage() {
  PlayTap();
  Analytics().SendEventSkipButton();
  onNextPage();
}

}  // namespace App::Onboarding
