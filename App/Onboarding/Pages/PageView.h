#pragma once
#include "App/Onboarding/Widgets/TwoStateButton.h"
#include "Async/Task.h"
#include "Audio/SoundEvent.h"

namespace App::Onboarding {

// A page that slides in and pushes the one before out.
class PageView : public Component {
 public:
  float _tweenDuration = 0.3f;
  SoundEvent arrivalSound{"Sounds/OnboardingNext"};

  // How far it is away before.
  void SetHidePosition(Vec2 position) { _canvasSize = position; }
  // A cancelled token leaves it where it is.
  Task<> ShowPageAsync(CancellationToken token);

 private:
  void PushOut(SceneObject& pageBefore) const;

  Vec2 _canvasSize;
};

class WelcomePageView : public Component {
 public:
  Required<UI::Button> GetStartedButton{*this, "GetStartedButton"};
  SoundEvent arrivalSound{"Sounds/OnboardingWelcome"};
};

// An age to choose. Once chosen it can only be replaced by another one.
class YearButton : public Component {
 public:
  Required<TwoStateButton> _button{*this, "_button"};
  int Year = 0;
  Event<YearButton&> OnClicked;

  void SetIsSelected(bool isSelected) { _button->SetIsEnabled(isSelected); }
  void OnCreated() override;

 private:
  void InvokeEvent() { OnClicked(*this); }
};

class YearsPageView : public PageView {
 public:
  std::vector<Ref<YearButton>> YearButtons;
  Required<UI::Button> ButtonSkip{*this, "ButtonSkip"};
  Required<UI::Button> ButtonNext{*this, "ButtonNext"};
};

class TopicsButtonView : public Component {
 public:
  Required<TwoStateButton> _button{*this, "_button"};
  std::string _topicName;  // of a world

  void OnCreated() override { _button->SetIsEnabled(false); }
};

class TopicsPageView : public PageView {
 public:
  std::vector<Ref<TopicsButtonView>> TopicsButtonViews;
  Required<UI::Button> ButtonSkip{*this, "ButtonSkip"};
  Required<UI::Button> ButtonNext{*this, "ButtonNext"};
};

class NotificationPageView : public PageView {
 public:
  Required<UI::Button> ButtonSkip{*this, "ButtonSkip"};
  Required<UI::Button> AllowNotification{*this, "AllowNotification"};
};

}  // namespace App::Onboarding
