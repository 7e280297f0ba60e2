#include "App/Tools/Palettes/ToolPalettes.h"

#include <algorithm>

#include "Core/Failure.h"

namespace App::Tools {

const ToolPaletteByType* ToolColorData::Find(ToolType type) const {
  const auto found = std::ranges::find(palettesByTypes, type, &ToolPaletteByType::Type);
  return found == palettesByTypes.end() ? nullptr : &*found;
}

const ToolPaletteByType& ToolColorData::Get(ToolType type) const {
  if (const ToolPaletteByType* palette = Find(type)) return *palette;
  throw Failure("no palette for the tool " + NameOf(type));
}

}  // namespace App::Tools
