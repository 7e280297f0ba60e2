#pragma once
#include "App/Modes/Characters/Page/Variables.h"
#include "Workshop/Console/DeveloperConsole.h"

namespace Workshop {

// How much of a character's step is traced, of what it needs: "45 / 70%".
class DrawPercentage : public Component {
 public:
  Required<App::Characters::IntVariable> percent{*this, "percent"};
  Ref<App::Characters::IntVariable> threshold;

  void OnEnabled() override { percent->onUpdate.Add(*this, &DrawPercentage::Show); }
  void OnDisabled() override { percent->onUpdate.Remove(*this, &DrawPercentage::Show); }

 private:
  void Show();
};

// Adds buttons that trace the open character, step by step or all of it, colour it, and frame its bounds.
void AddCharacterTools(DeveloperConsole& console);

}  // namespace Workshop
