#pragma once
#include "UI/Image.h"

namespace Toolkit {

// How Locale is used: shows the picture of the language whose button is pressed.
class LocaleSample : public Engine::Component {
 public:
  Engine::Required<Engine::UI::Image> tempImage{*this, "tempImage"};

  void OnButtonPressed(const std::string& code);
};

}  // namespace Toolkit
