#include "App/Onboarding/Pages/Pages.h"

namespace App::Onboarding {

void WelcomePage::Initialize() {
  _welcomePageView.getStartedButton->OnClick(*this, &WelcomePage::OnGetStartedButtonClicked);
}

Task<> WelcomePage::EnablePageAsync(CancellationToken) {
  ReportOpen();
  _welcomePageView.arrivalSound.Play();
  _welcomePageView.Object().SetActive(true);
  return Finished();
}

void WelcomePage::OnGetStartedButtonClicked() {
  PlayTap();
  Analytics().SendEventNextButton();
  onNextPage();
}

}  // namespace App::Onboarding
