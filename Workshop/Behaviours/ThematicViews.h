#pragma once
#include "App/Seasons/ThematicView.h"

namespace Workshop {

using namespace Engine;

class ThematicImage : public App::Seasons::ThematicView {
 public:
  Required<UI::Image> _image{*this, "_image"};
  Shared<Sprite> _thematicSprite;
  void ApplyTheme(bool isThematic) override {
    if (isThematic) _image->SetSprite(_thematicSprite);
  }
};

class ThematicTextColor : public App::Seasons::ThematicView {
 public:
  Required<UI::Label> _textComponent{*this, "_textComponent"};
  Color _thematicColor;
  void ApplyTheme(bool isThematic) override {
    if (isThematic) _textComponent->SetColor(_thematicColor);
  }
};

}  // namespace Workshop
