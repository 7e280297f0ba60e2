#pragma once
#include <string>
#include <vector>

#include "Device/Device.h"
#include "UI/UI.h"

namespace Engine {

// Shows the device's alerts as the phone would: above everything, and while one is up the app gets no input.
// One object for the whole run.
class SystemAlertView : public Component {
 public:
  static void Install();

  void OnCreated() override;

 private:
  void Rebuild();
  void Build(const Device::Alert& alert);
  void FitScreen();
  UI::Image& AddWindow(const AlertRequest& request);
  void AddButtons(UI::Image& window, const std::vector<AlertButton>& buttons);
  void React();

  struct Choice {
    int button = 0;
    Ref<UI::Image> area;
  };
  int shown_ = 0;
  bool isCancelable_ = false;
  std::vector<Choice> choices_;
  Ref<UI::Image> window_;
  Ref<SceneObject> canvas_;
};

}  // namespace Engine
