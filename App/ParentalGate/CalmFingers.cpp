#include "App/ParentalGate/CalmFingers.h"

#include "Core/Time.h"
#include "Input/Input.h"

namespace App::ParentalGate {
namespace {

constexpr double Pause = 1;

}  // namespace

void CalmFingers::OnUpdate() {
  const auto fingers =
      std::ranges::count_if(Input::Current().Touches(), [](const Touch& touch) { return !touch.IsOver(); });
  if (fingers > 1 && keys->isInteractable) Drumming();
  if (fingers > 1 || (fingers == 1 && !keys->isInteractable)) _calmFrom = Time::Now() + Pause;
  keys->isInteractable = Time::Now() >= _calmFrom;
}

}  // namespace App::ParentalGate
