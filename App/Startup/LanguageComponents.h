#pragma once
#include "UI/Dropdown.h"
#include "UI/Label.h"

namespace App::Startup {

using namespace Engine;

// Chooses the language by the device's culture when its scene starts.
class IfLanguage : public Component {
 public:
  void OnStart() override;
};

// Tries languages out: a list of all, and a button that takes the one whose name is shown.
class LanguageChecks : public Component {
 public:
  Required<UI::Dropdown> _dropdown{*this, "_dropdown"};
  Required<UI::Label> text{*this, "text"};

  void PressLanguage();
  void OnStart() override;
};

}  // namespace App::Startup
