#pragma once
#include "UI/CanvasGroup.h"
#include "UI/Image.h"

namespace App::ParentalGate {

using namespace Engine;

// Rests the keys, where else a child would open the gate by chance:
// - Grown-ups tap with one finger, and on a keyboard with two. Where more drum, until that was over for a
// moment.
// - Grown-ups seldom err. After three wrong sums in a row, and after each further one, while a clock goes
// round.
class CalmFingers : public Component {
 public:
  Required<UI::CanvasGroup> keys{*this, "keys"};
  Required<UI::Image> clock{*this, "clock"}, hand{*this, "hand"};
  Event<> drumming;

  void CountAnswer(bool isCorrect);

  void OnUpdate() override;

 private:
  bool IsCalm() const;
  void WatchFingers();

  double _calmFrom = 0, _restsUntil = 0;
  int _wrongInARow = 0;
};

}  // namespace App::ParentalGate
