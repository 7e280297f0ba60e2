#pragma once
#include "App/Layout/TxtFontMaterialChanger.h"

namespace App::Seasons {

// Gives texts other materials while the festive skin is on.
class ThematicFontMaterialChanger : public Layout::TxtFontMaterialChanger {
 public:
  Layout::TxtFontMaterials _thematicFontMaterials;
  void Call(Engine::UI::Label& text) override;
};

}  // namespace App::Seasons
