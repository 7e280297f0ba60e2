#pragma once
#include <string>
#include <vector>

#include "UI/Label.h"

namespace Workshop {

using namespace Engine;

struct MaterialFontPair {
  std::string asset;  // the typeface's name
  Shared<Material> textMaterial;
};
struct TxtFontMaterials {
  std::vector<MaterialFontPair> materialFontPairs;
};

// Draws texts with the material that belongs to their typeface, also after the language changed it.
class TxtFontMaterialChanger : public Component {
 public:
  TxtFontMaterials materials;
  std::vector<Ref<UI::Label>> texts;

  virtual void Call(UI::Label& text);
  void OnStart() override;

 private:
  void CallAgain(TextBlock& text) { Call(dynamic_cast<UI::Label&>(text)); }
};

}  // namespace Workshop
