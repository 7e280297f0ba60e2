#include "App/Onboarding/Pages/Pages.h"
#include "Storage/Preferences.h"

namespace App::Onboarding {

void YearPage::Initialize() {
  for (const Ref<YearButton>& button : _yearsPageView.YearButtons)
    button->OnClicked.Add(*this, &YearPage::SelectButton);
  _yearsPageView.ButtonNext->OnClick(*this, &YearPage::NextPage);
  _yearsPageView.ButtonSkip->OnClick(*this, &YearPage::SkipPage);
}

Task<> YearPage::EnablePageAsync(CancellationToken token) {
  ReportOpen();
  _yearsPageView.ButtonNext->isInteractable = false;
  return SlideIn(_yearsPageView, token);
}

void YearPage::SelectButton(YearButton& yearButton) {
  PlayTap();
  for (const Ref<YearButton>& button : _yearsPageView.YearButtons)
    button->SetIsSelected(button.Get() == &yearButton);
  _yearsPageView.ButtonNext->isInteractable = true;
  _selectedYear = yearButton.Year;
}

void YearPage::NextPage() {
  PlayTap();
  Analytics().SendEventNextButton();
  Analytics().SendEventYearsSelected(_selectedYear);
  Preferences::Current().SetAtOnce("GameDifficulty", std::to_string(_selectedYear));
  OnNextPage();
}

}  // namespace App::Onboarding
