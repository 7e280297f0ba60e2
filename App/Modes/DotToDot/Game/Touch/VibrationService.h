#pragma once
#include "Core/Log.h"
#include "Device/Device.h"

namespace App::DotToDot {

struct VibrationService {
  void Vibrate_Correct() const { Vibrate("Correct", {0, 30, 60, 45}); }
  void Vibrate_Error() const { Vibrate("Error", {0, 30, 60, 30}); }

 private:
  static void Vibrate(const std::string& name, std::vector<int> milliseconds) {
    Engine::Log::Info("Vibration: " + name);
    Engine::Device::Current().Vibrate({std::move(milliseconds)});
  }
};

}  // namespace App::DotToDot
