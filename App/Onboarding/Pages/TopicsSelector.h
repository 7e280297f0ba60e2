#pragma once
#include <string>
#include <vector>

#include "App/Onboarding/Pages/PageView.h"

namespace App::Onboarding {

// Which topics are chosen: each tap takes one in or out.
class TopicsSelector : public Tracked {
 public:
  Event<int> onTopicSelected;  // how many there are now

  void SubscribeButtons(const std::vector<Ref<TopicsButtonView>>& topicsButtonViews);
  const std::vector<std::string>& GetSelectedTopics();  // sorted

 private:
  void SetupButton(TopicsButtonView& view);
  void Choose(TopicsButtonView& view);
  void Drop(TopicsButtonView& view);

  std::vector<std::string> _topics;
};

}  // namespace App::Onboarding
