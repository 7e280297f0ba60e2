#include "App/ParentalGate/ParentalGateMath.h"

#include "Toolkit/Screen/ScreenUtils.h"

namespace App::ParentalGate {

void ParentalGateMath::SetUpCanvasScale(GateOrientation orientation) {
  const float base = Toolkit::ScreenUtils::IsTablet() ? 1170 : 940;
  canvas->Reference({base, base}, orientation == GateOrientation::Vertical ? 0 : 1);
}

}  // namespace App::ParentalGate
