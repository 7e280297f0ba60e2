#pragma once
#include "Toolkit/Alerts/AlertManager.h"

namespace Toolkit {

// An alert of the device. The next one in the queue is shown before this one's own dismiss handler runs.
class DeviceAlertAdapter : public IAlertPlatformAdapter {
 public:
  void SetOnDismiss(std::function<void()> action) override { _onDismiss = std::move(action); }
  void Show(const Alert& alert) override;
  void Dismiss() override;

 private:
  std::function<void()> _onDismiss;
  int _shown = 0;
};

}  // namespace Toolkit
