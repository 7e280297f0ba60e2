#include "Workshop/Texts/TxtFontMaterialChanger.h"

#include <algorithm>

namespace Workshop {

void TxtFontMaterialChanger::OnStart() {
  for (const Ref<UI::Label>& text : _texts) {
    if (auto* localizer = text->Object().GetComponent<Localizer>())
      localizer->Localized.Add(*this, &TxtFontMaterialChanger::CallAgain);
    Call(*text);
  }
}

void TxtFontMaterialChanger::Call(UI::Label& text) {
  const auto pair =
      std::ranges::find(materials.MaterialFontPairs, text.Style().font, &MaterialFontPair::Asset);
  if (pair != materials.MaterialFontPairs.end()) text.material = pair->TextMaterial;
}

}  // namespace Workshop
