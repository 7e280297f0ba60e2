#pragma once
#include "UI/CanvasGroup.h"

namespace App::ParentalGate {

using namespace Engine;

// Grown-ups type with one finger. Where several drum at once no key works, until the glass was left alone for
// a moment: else a child would open the gate by chance.
class CalmFingers : public Component {
 public:
  Required<UI::CanvasGroup> keys{*this, "keys"};
  Event<> Drumming;

  void OnUpdate() override;

 private:
  double _calmFrom = 0;
};

}  // namespace App::ParentalGate
