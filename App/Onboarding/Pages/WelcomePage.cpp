#include "App/Onboarding/Pages/Pages.h"

namespace App::Onboarding {

void WelcomePage::Initialize() {
  _welcomePageView.GetStartedButton->OnClick(*this, &WelcomePage::OnGetStartedButtonClicked);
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
  OnNextPage();
}

}  // namespace App::Onboarding
