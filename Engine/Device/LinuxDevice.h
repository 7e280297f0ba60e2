#pragma once
#include "Device/Device.h"

namespace Engine {

// A desktop in the phone's place: addresses open in the user's programs, language and memory are the
// machine's.
class LinuxDevice : public Device {
 public:
  LinuxDevice();
  void OpenAddress(const std::string& address) override;
};

}  // namespace Engine
