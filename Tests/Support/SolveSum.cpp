#include "Support/SolveSum.h"

#include "App/ParentalGate/ParentalGateMath.h"

namespace Play {

void SolveSum(Player& player) {
  const auto& gate = *App::ParentalGate::ParentalGateMath::Instance();
  if (!gate.isPopupShown) throw Engine::Failure("there is no sum to solve");
  for (const char digit : std::to_string(gate.Look().mathController->Question().Answer())) {
    player.Tap("Keys/Grid/" + std::string(1, digit));
    player.Wait(0.3);
  }
}

}  // namespace Play
