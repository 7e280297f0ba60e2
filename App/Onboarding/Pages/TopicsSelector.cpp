#include "App/Onboarding/Pages/TopicsSelector.h"

#include <algorithm>

namespace App::Onboarding {

void TopicsSelector::SubscribeButtons(const std::vector<Ref<TopicsButtonView>>& topicsButtonViews) {
  for (const Ref<TopicsButtonView>& view : topicsButtonViews) SetupButton(*view);
}

const std::vector<std::string>& TopicsSelector::GetSelectedTopics() {
  std::sort(_topics.begin(), _topics.end());
  return _topics;
}

void TopicsSelector::SetupButton(TopicsButtonView& view) {
  view.button->onClickedDisabled.Add(Delegate<>(*this, [this, &view] { Choose(view); }));
  view.button->onClickedEnabled.Add(Delegate<>(*this, [this, &view] { Drop(view); }));
}

void TopicsSelector::Choose(TopicsButtonView& view) {
  view.button->SetIsEnabled(true);
  _topics.push_back(view.topicName);
  onTopicSelected(int(_topics.size()));
}

void TopicsSelector::Drop(TopicsButtonView& view) {
  view.button->SetIsEnabled(false);
  const auto chosen = std::find(_topics.begin(), _topics.end(), view.topicName);
  if (chosen != _topics.end()) _topics.erase(chosen);
  onTopicSelected(int(_topics.size()));
}

}  // namespace App::Onboarding
