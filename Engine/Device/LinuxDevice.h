#pragma once
#include "Device/Device.h"
#include "Graphics/Window.h"

namespace Engine {

// A desktop in the phone's place: addresses open in the user's programs, language and memory are the
// machine's.
class LinuxDevice : public Device {
 public:
  LinuxDevice();
  void OpenAddress(const std::string& address) override;
  // The window then tells that it is gone, and that pauses the app.
  void MoveToBack() override { Window::Current().Minimize(); }
};

}  // namespace Engine
