#pragma once
#include "App/Seasons/ThematicView.h"

namespace Workshop {

using namespace Engine;

class ThematicImage : public App::Seasons::ThematicView {
 public:
  Required<UI::Image> image{*this, "image"};
  Shared<Sprite> thematicSprite;
  void ApplyTheme(bool isThematic) override {
    if (isThematic) image->SetSprite(thematicSprite);
  }
};

class ThematicTextColor : public App::Seasons::ThematicView {
 public:
  Required<UI::Label> textComponent{*this, "textComponent"};
  Color thematicColor;
  void ApplyTheme(bool isThematic) override {
    if (isThematic) textComponent->SetColor(thematicColor);
  }
};

}  // namespace Workshop
