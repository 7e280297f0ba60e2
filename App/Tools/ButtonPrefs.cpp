#include "App/Tools/ButtonPrefs.h"

#include "Toolkit/Screen/DeviceKind.h"

namespace App::Tools {

float ButtonPrefs::GetPositionOffsetX() {
  using namespace Toolkit;
  return (DeviceKindFor::Controls() == DeviceKind::LongPhone ? 0.1925f : 0.1055f) * 1080;
}

}  // namespace App::Tools
