#include "App/Seasons/ThematicFontMaterialChanger.h"

#include <algorithm>

#include "App/Shell/ThematicMode.h"

namespace App::Seasons {

void ThematicFontMaterialChanger::Call(Engine::UI::Label& text) {
  if (!Shell::ThematicMode::IsThematicModeEnabled()) return TxtFontMaterialChanger::Call(text);
  using Layout::MaterialFontPair;
  const auto& pairs = _thematicFontMaterials.MaterialFontPairs;
  const auto pair = std::ranges::find(pairs, text.Style().font, &MaterialFontPair::Asset);
  if (pair != pairs.end()) text.material = pair->TextMaterial;
}

}  // namespace App::Seasons
