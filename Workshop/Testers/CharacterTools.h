#pragma once
#include "Toolkit/Variables/Variables.h"
#include "Workshop/Console/DeveloperConsole.h"

namespace Workshop {

// How much of a character's step is traced, of what it needs: "45 / 70%".
class DrawPercentage : public Component {
 public:
  Required<Toolkit::IntVariable> _percent{*this, "_percent"};
  Ref<Toolkit::IntVariable> _threshold;

  void OnEnabled() override { _percent->OnUpdate.Add(*this, &DrawPercentage::Show); }
  void OnDisabled() override { _percent->OnUpdate.Remove(*this, &DrawPercentage::Show); }

 private:
  void Show();
};

// Draws the open character, step by step or all of it, and colours it.
void AddCharacterTools(DeveloperConsole& console);

}  // namespace Workshop
