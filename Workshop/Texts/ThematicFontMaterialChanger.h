#pragma once
#include "Workshop/Texts/TxtFontMaterialChanger.h"

namespace Workshop {

// Gives texts other materials while the holidays' look is on.
class ThematicFontMaterialChanger : public TxtFontMaterialChanger {
 public:
  TxtFontMaterials thematicFontMaterials;
  void Call(Engine::UI::Label& text) override;
};

}  // namespace Workshop
