#pragma once
#include "Device/Device.h"
#include "Engine/UI/Screenful.h"
#include "Toolkit/Alerts/Alert.h"

namespace Toolkit {

using namespace Engine;

class AlertTest : public UI::UITest {
 protected:
  std::function<void()> Note(std::string text) {
    return [this, text] { said_.push_back(text); };
  }
  Alert NotingAlert(const std::string& name) {
    Alert alert(name, std::nullopt);
    alert.SetPositiveButton("wrong", Note("wrong")).SetPositiveButton("yes", Note(name + " yes"));
    alert.SetNegativeButton("no", nullptr);
    return alert.SetOnDismiss(Note(name + " dismissed")).SetOnCancel(Note(name + " cancelled"));
  }
  static std::string Shown() {
    const auto& alerts = Device::Current().Alerts();
    return alerts.size() == 1 ? alerts[0].request.title : std::to_string(alerts.size()) + " alerts";
  }

  std::vector<std::string> said_;
};

}  // namespace Toolkit
