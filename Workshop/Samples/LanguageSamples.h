#pragma once
#include "Workshop/Bench.h"

namespace Workshop {

// How Locale is used: shows the picture of the language whose button is pressed.
class LocaleSample : public Component {
 public:
  Required<UI::Image> tempImage{*this, "tempImage"};

  void OnButtonPressed(const std::string& code);
  void OnStart() override { ShowPicture(); }

 private:
  void ShowPicture();
};

// Tries languages out: a list of all, and a button that takes the one whose name is shown.
class LanguageChecks : public Component {
 public:
  Required<UI::Dropdown> dropdown{*this, "dropdown"};
  Required<UI::Label> text{*this, "text"};

  void PressLanguage();
  void OnStart() override;
};

// Chooses the language by the device's culture when its scene starts.
class IfLanguage : public Component {
 public:
  void OnStart() override;
};

// The language for a culture such as "es-MX", or English.
std::string LanguageOfCulture(const std::string& culture);

void BuildLanguages(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
