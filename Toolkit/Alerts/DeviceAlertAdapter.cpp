#include "Toolkit/Alerts/DeviceAlertAdapter.h"

#include "Device/Device.h"

namespace Toolkit {
namespace {

using Engine::AlertRequest, Engine::Device;

enum ButtonType { Positive = -1, Negative = -2, Neutral = -3 };

void Call(const std::function<void()>& handler) {
  if (handler) handler();
}

const std::optional<AlertButton>& ButtonOf(const Alert& alert, int type) {
  return type == Positive   ? alert.positiveButton
         : type == Negative ? alert.negativeButton
                            : alert.neutralButton;
}

void Answer(const Alert& alert, int type) {
  if (const auto& button = ButtonOf(alert, type)) Call(button->handler);
}

}  // namespace

void DeviceAlertAdapter::Show(const Alert& alert) {
  AlertRequest request{
      .title = alert.title.value_or(""),
      .message = alert.message.value_or(""),
      .isCancelable = alert.cancelable,
      .onAnswer = [alert](int type) { Answer(alert, type); },
      .onCancel = alert.onCancel,
      .onDismiss = [first = _onDismiss, then = alert.onDismiss] { Call(first), Call(then); }};
  for (const int type : {Positive, Negative, Neutral})
    if (const auto& button = ButtonOf(alert, type)) request.buttons.push_back({type, button->title});
  _shown = Device::Current().ShowAlert(std::move(request));
}

void DeviceAlertAdapter::Dismiss() { Device::Current().DismissAlert(_shown); }

}  // namespace Toolkit
