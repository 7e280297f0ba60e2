#include "Workshop/Texts/TxtFontMaterialChanger.h"

#include <algorithm>

namespace Workshop {

void TxtFontMaterialChanger::OnStart() {
  for (const Ref<UI::Label>& text : texts) {
    if (auto* localizer = text->Object().GetComponent<Localizer>())
      localizer->localized.Add(*this, &TxtFontMaterialChanger::CallAgain);
    Call(*text);
  }
}

void TxtFontMaterialChanger::Call(UI::Label& text) {
  const auto pair =
      std::ranges::find(materials.materialFontPairs, text.Style().font, &MaterialFontPair::asset);
  if (pair != materials.materialFontPairs.end()) text.material = pair->textMaterial;
}

}  // namespace Workshop
