#pragma once
#include "App/Onboarding/Widgets/TwoStateButton.h"
#include "Async/Task.h"
#include "Audio/SoundEvent.h"

namespace App::Onboarding {

// A page that slides in and pushes the one before out.
class PageView : public Component {
 public:
  float tweenDuration = 0.3f;
  SoundEvent arrivalSound{"Sounds/OnboardingNext"};

  // The page slides in from as far away as the canvas is wide.
  void SetCanvasSize(Vec2 size) { _canvasSize = size; }
  // A cancelled token leaves it where it is.
  Task<> ShowPageAsync(CancellationToken token);

 private:
  void PushOut(SceneObject& pageBefore) const;

  Vec2 _canvasSize;
};

class WelcomePageView : public Component {
 public:
  Required<UI::Button> getStartedButton{*this, "getStartedButton"};
  SoundEvent arrivalSound{"Sounds/OnboardingWelcome"};
};

// An age to choose. Once chosen it can only be replaced by another one.
class YearButton : public Component {
 public:
  Required<TwoStateButton> button{*this, "button"};
  int year = 0;
  Event<YearButton&> onClicked;

  void SetIsSelected(bool isSelected) { button->SetIsEnabled(isSelected); }
  void OnCreated() override;

 private:
  void InvokeEvent() { onClicked(*this); }
};

class YearsPageView : public PageView {
 public:
  std::vector<Ref<YearButton>> yearButtons;
  Required<UI::Button> buttonSkip{*this, "buttonSkip"};
  Required<UI::Button> buttonNext{*this, "buttonNext"};
};

class TopicsButtonView : public Component {
 public:
  Required<TwoStateButton> button{*this, "button"};
  std::string topicName;  // of a world

  void OnCreated() override { button->SetIsEnabled(false); }
};

class TopicsPageView : public PageView {
 public:
  std::vector<Ref<TopicsButtonView>> topicsButtonViews;
  Required<UI::Button> buttonSkip{*this, "buttonSkip"};
  Required<UI::Button> buttonNext{*this, "buttonNext"};
};

class NotificationPageView : public PageView {
 public:
  Required<UI::Button> buttonSkip{*this, "buttonSkip"};
  Required<UI::Button> allowNotification{*this, "allowNotification"};
};

}  // namespace App::Onboarding
