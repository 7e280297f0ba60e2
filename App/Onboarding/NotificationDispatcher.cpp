#include "App/Onboarding/NotificationDispatcher.h"

#include "App/Onboarding/ReminderIntervals.h"
#include "Core/Log.h"
#include "Device/Device.h"
#include "Scene/Scenes.h"

namespace App::Onboarding {

using namespace Engine;

NotificationDispatcher::NotificationDispatcher() {
  Device::Current().notificationsAnswered.Add(*this, [this] {
    const bool isAllowed = Device::Current().NotificationPermission() == Permission::Allowed;
    if (isAllowed && !Toolkit::NotificationController::Instance()) EnableNotification();
  });
}

void NotificationDispatcher::EnableNotification() {
  Log::Info("[NotificationDispatcher] EnableNotification");
  Scenes::Current().Persistent().AddChild("[Notification Controller]", [this](SceneObject& object) {
    auto& controller = object.AddComponent<Toolkit::NotificationController>();
    controller.registerOnStart = true;
    controller.qnAppTitleKey = _qnAppTitleKey;
    ReadInterval(_firstNotificationInterval, "firstNotificationInterval", controller.firstNotificationTimer);
    ReadInterval(_repeatNotificationInterval, "repeatNotificationInterval",
                 controller.repeatNotificationTimer);
  });
}

}  // namespace App::Onboarding
