#include "Workshop/Texts/ThematicFontMaterialChanger.h"

#include <algorithm>

#include "App/Shell/ThematicMode.h"

namespace Workshop {

void ThematicFontMaterialChanger::Call(Engine::UI::Label& text) {
  if (!App::Shell::ThematicMode::IsThematicModeEnabled()) return TxtFontMaterialChanger::Call(text);
  const auto& pairs = thematicFontMaterials.materialFontPairs;
  const auto pair = std::ranges::find(pairs, text.Style().font, &MaterialFontPair::asset);
  if (pair != pairs.end()) text.material = pair->textMaterial;
}

}  // namespace Workshop
