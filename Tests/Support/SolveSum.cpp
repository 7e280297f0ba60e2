#include "Support/SolveSum.h"

#include "App/ParentalGate/SumGate.h"

namespace Play {

void SolveSum(Player& player) {
  const auto& gate = *App::ParentalGate::SumGate::Instance();
  if (!gate.isPopupShown) throw Engine::Failure("there is no sum to solve");
  for (const char digit : std::to_string(gate.Look().sumDisplay->Question().Answer())) {
    player.Tap("Keys/Grid/" + std::string(1, digit));
    player.Wait(0.3);
  }
}

}  // namespace Play
