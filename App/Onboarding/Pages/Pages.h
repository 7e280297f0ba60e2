#pragma once
#include "App/Onboarding/NotificationDispatcher.h"
#include "App/Onboarding/Pages/Page.h"
#include "App/Onboarding/Pages/TopicsSelector.h"
#include "App/Preferences/SharedPreferences.h"

namespace App::Onboarding {

// The pages in their order. What a page asks is only stored by its own button, never by skipping.

class WelcomePage : public Page {
 public:
  WelcomePage(WelcomePageView& view, PageServices& services)
      : Page("onboarding_get_started", view, services), _welcomePageView(view) {}

  void Initialize() override;
  Task<> EnablePageAsync(CancellationToken token) override;

 private:
  void OnGetStartedButtonClicked();

  WelcomePageView& _welcomePageView;
};

class YearPage : public Page {
 public:
  YearPage(YearsPageView& view, PageServices& services)
      : Page("onboarding_age", view, services), _yearsPageView(view) {}

  void Initialize() override;
  Task<> EnablePageAsync(CancellationToken token) override;

 private:
  void SelectButton(YearButton& yearButton);
  void NextPage();

  YearsPageView& _yearsPageView;
  int _selectedYear = 0;
};

class TopicsPage : public Page {
 public:
  TopicsPage(TopicsPageView& view, PageServices& services, SharedPreferences& values)
      : Page("onboarding_topic", view, services), _topicsPageView(view), _sharedPreferences(values) {}

  void Initialize() override;
  Task<> EnablePageAsync(CancellationToken token) override;

 private:
  void TopicSelected(int count);
  void NextPage();
  void ApplyTopics();

  TopicsPageView& _topicsPageView;
  SharedPreferences& _sharedPreferences;
  TopicsSelector _topicsSelector;
};

class NotificationPage : public Page {
 public:
  NotificationPage(NotificationPageView& view, PageServices& services, SharedPreferences& values,
                   NotificationDispatcher& dispatcher)
      : Page("onboarding_notification", view, services),
        _notificationPageView(view),
        _sharedPreferences(values),
        _notificationDispatcher(dispatcher) {}

  void Initialize() override;
  // Where the permission is there already, or no reminder can come, the page is over before it is seen.
  Task<> EnablePageAsync(CancellationToken token) override;

 private:
  void AllowNotification() { AllowNotificationAsync().Forget(); }
  Task<> AllowNotificationAsync();

  NotificationPageView& _notificationPageView;
  SharedPreferences& _sharedPreferences;
  NotificationDispatcher& _notificationDispatcher;
};

}  // namespace App::Onboarding
