#include "App/Onboarding/Pages/Pages.h"

namespace App::Onboarding {

void TopicsPage::Initialize() {
  _topicsSelector.OnTopicSelected.Add(*this, &TopicsPage::TopicSelected);
  _topicsPageView.ButtonNext->OnClick(*this, &TopicsPage::NextPage);
  _topicsPageView.ButtonSkip->OnClick(*this, &TopicsPage::SkipPage);
  _topicsSelector.SubscribeButtons(_topicsPageView.TopicsButtonViews);
}

Task<> TopicsPage::EnablePageAsync(CancellationToken token) {
  ReportOpen();
  _topicsPageView.ButtonNext->isInteractable = false;
  return SlideIn(_topicsPageView, token);
}

void TopicsPage::TopicSelected(int count) {
  PlayTap();
  _topicsPageView.ButtonNext->isInteractable = count > 0;
}

void TopicsPage::NextPage() {
  PlayTap();
  ApplyTopics();
  Analytics().SendEventNextButton();
  OnNextPage();
}

void TopicsPage::ApplyTopics() {
  const std::vector<std::string>& topics = _topicsSelector.GetSelectedTopics();
  Analytics().SendEventTopicsSelected(topics);
  _sharedPreferences.ChosenWorldsOrder(topics);
}

}  // namespace App::Onboarding
