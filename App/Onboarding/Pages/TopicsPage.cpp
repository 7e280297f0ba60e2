#include "App/Onboarding/Pages/Pages.h"

namespace App::Onboarding {

void TopicsPage::Initialize() {
  _topicsSelector.onTopicSelected.Add(*this, &TopicsPage::TopicSelected);
  _topicsPageView.buttonNext->OnClick(*this, &TopicsPage::NextPage);
  _topicsPageView.buttonSkip->OnClick(*this, &TopicsPage::SkipPage);
  _topicsSelector.SubscribeButtons(_topicsPageView.topicsButtonViews);
}

Task<> TopicsPage::EnablePageAsync(CancellationToken token) {
  ReportOpen();
  _topicsPageView.buttonNext->isInteractable = false;
  return SlideIn(_topicsPageView, token);
}

void TopicsPage::TopicSelected(int count) {
  PlayTap();
  _topicsPageView.buttonNext->isInteractable = count > 0;
}

void TopicsPage::NextPage() {
  PlayTap();
  ApplyTopics();
  Analytics().SendEventNextButton();
  onNextPage();
}

void TopicsPage::ApplyTopics() {
  const std::vector<std::string>& topics = _topicsSelector.GetSelectedTopics();
  Analytics().SendEventTopicsSelected(topics);
  _sharedPreferences.ChosenWorldsOrder(topics);
}

}  // namespace App::Onboarding
