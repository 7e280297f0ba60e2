#include "App/Onboarding/Pages/Pages.h"
#include "Async/Waits.h"
#include "Device/Device.h"

namespace App::Onboarding {

void NotificationPage::Initialize() {
  _notificationPageView.allowNotification->OnClick(*this, &NotificationPage::AllowNotification);
  _notificationPageView.buttonSkip->OnClick(*this, &NotificationPage::SkipPage);
}

Task<> NotificationPage::EnablePageAsync(CancellationToken token) {
  const Device& device = Device::Current();
  if (device.NotificationPermission() == Permission::Allowed || !device.CanNotify()) {
    onNextPage();
    return Finished();
  }
  ReportOpen();
  return SlideIn(_notificationPageView, token);
}

Task<> NotificationPage::AllowNotificationAsync() {
  PlayTap();
  _sharedPreferences.AllowNotificationsInOnboarding();
  Analytics().SendEventNextButton();
  _notificationDispatcher.EnableNotification();
  co_await Delay(0.3);
  onNextPage();
}

}  // namespace App::Onboarding
