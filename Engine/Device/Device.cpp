#include "Device/Device.h"

#include <algorithm>
#include <utility>

#include "Core/Failure.h"
#include "Core/Run.h"
#include "Core/Time.h"
#include "Device/Address.h"
#include "Device/AppLife.h"
#include "Text/Localization.h"

namespace Engine {
namespace {

struct Holder {
  std::shared_ptr<Device> device;
};

}  // namespace

Device& Device::Current() {
  auto& device = OfRun<Holder>().device;
  if (!device) device = std::make_shared<Device>();
  return *device;
}

void Device::Use(std::shared_ptr<Device> device) { OfRun<Holder>().device = std::move(device); }

void Device::OpenAddress(const std::string& address) {
  if (!IsSafeAddress(address)) throw Failure("this address may not be opened: " + address);
  openedAddresses.push_back(address);
}

void Device::MoveToBack() {
  isInBackground = true;
  PauseApp();
}

void Device::Quit() { hasQuit = true; }

int Device::ShowAlert(AlertRequest request) {
  const auto question = std::ranges::find(alerts_, notificationsQuestion_, &Alert::id);
  alerts_.insert(question, {++lastAlert_, std::move(request)});
  alertsChanged();
  return lastAlert_;
}

std::optional<AlertRequest> Device::Take(int id) {
  const auto found =
      std::find_if(alerts_.begin(), alerts_.end(), [id](const Alert& alert) { return alert.id == id; });
  if (found == alerts_.end()) return std::nullopt;
  AlertRequest request = std::move(found->request);
  alerts_.erase(found);
  alertsChanged();
  return request;
}

void Device::DismissAlert(int id) {
  const auto request = Take(id);
  if (request && request->onDismiss) request->onDismiss();
}

void Device::AnswerAlert(int id, int button) {
  const auto request = Take(id);
  if (!request) return;
  if (request->onAnswer) request->onAnswer(button);
  if (request->onDismiss) request->onDismiss();
}

void Device::CancelAlert(int id) {
  const auto request = Take(id);
  if (!request) return;
  if (request->onCancel) request->onCancel();
  if (request->onDismiss) request->onDismiss();
}

void Device::RequestNotificationPermission() {
  if (notificationPermission_ != Permission::NotAsked) return;
  if (CanNotify()) return AskForNotifications();
  notificationPermission_ = Permission::Denied;
}

void Device::AnswerNotifications(bool areAllowed) {
  notificationPermission_ = areAllowed ? Permission::Allowed : Permission::Denied;
  notificationsAnswered();
}

void Device::AskForNotifications() {
  notificationPermission_ = Permission::Pending;
  constexpr int Allow = -1, Deny = -2;
  const auto takeAnswer = [this, pace = std::exchange(Time::Current().scale, 0)](int button) {
    Time::Current().scale = pace;
    AnswerNotifications(button == Allow);
  };
  const Localization& texts = Localization::Current();
  notificationsQuestion_ =
      ShowAlert({.message = texts.TextOf("system-notifications-question"),
                 .buttons = {{Allow, texts.TextOf("system-allow")}, {Deny, texts.TextOf("system-deny")}},
                 .isCancelable = false,
                 .onAnswer = takeAnswer});
}

void Device::SendStatistics(StatisticsEvent event) { statistics.push_back(std::move(event)); }

}  // namespace Engine
