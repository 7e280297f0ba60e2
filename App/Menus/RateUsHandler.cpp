#include "App/Menus/RateUsHandler.h"

#include "App/Menus/RateUs.h"
#include "App/Shell/SavedPaintFlag.h"

namespace App::Menus {
void RateUsHandler::SetIncrementRateUs() {
  if (!SavedPaintFlag::IsPaintSaved() || !RateUs::instance()) return;
  RateUs::instance()->IncrementScore(1);
  SavedPaintFlag::IsPaintSaved() = false;
}

void RateUsHandler::ShowRateUs() {
  if (RateUs::instance()) RateUs::instance()->ShowIfNeeded(FirstScore, RepeatedScore);
}

}  // namespace App::Menus
