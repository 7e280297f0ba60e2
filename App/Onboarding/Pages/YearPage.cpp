#include "App/Onboarding/Pages/Pages.h"
#include "Storage/Preferences.h"

namespace App::Onboarding {

void YearPage::Initialize() {
  for (const Ref<YearButton>& button : _yearsPageView.yearButtons)
    button->onClicked.Add(*this, &YearPage::SelectButton);
  _yearsPageView.buttonNext->OnClick(*this, &YearPage::NextPage);
  _yearsPageView.buttonSkip->OnClick(*this, &YearPage::SkipPage);
}

Task<> YearPage::EnablePageAsync(CancellationToken token) {
  ReportOpen();
  _yearsPageView.buttonNext->isInteractable = false;
  return SlideIn(_yearsPageView, token);
}

void YearPage::SelectButton(YearButton& yearButton) {
  PlayTap();
  for (const Ref<YearButton>& button : _yearsPageView.yearButtons)
    button->SetIsSelected(button.Get() == &yearButton);
  _yearsPageView.buttonNext->isInteractable = true;
  _selectedYear = yearButton.year;
}

void YearPage::NextPage() {
  PlayTap();
  Analytics().SendEventNextButton();
  Analytics().SendEventYearsSelected(_selectedYear);
  Preferences::Current().SetAtOnce("GameDifficulty", std::to_string(_selectedYear));
  onNextPage();
}

}  // namespace App::Onboarding
