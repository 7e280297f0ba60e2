#pragma once
#include "App/Modes/PageDrawing/Page/Variables.h"
#include "Workshop/Console/DeveloperConsole.h"

namespace Workshop {

// How much of a character's step is traced, of what it needs: "45 / 70%".
class DrawPercentage : public Component {
 public:
  Required<App::PageDrawing::IntVariable> _percent{*this, "_percent"};
  Ref<App::PageDrawing::IntVariable> _threshold;

  void OnEnabled() override { _percent->OnUpdate.Add(*this, &DrawPercentage::Show); }
  void OnDisabled() override { _percent->OnUpdate.Remove(*this, &DrawPercentage::Show); }

 private:
  void Show();
};

// Draws the open character, step by step or all of it, and colours it.
void AddCharacterTools(DeveloperConsole& console);

}  // namespace Workshop
