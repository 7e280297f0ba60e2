#pragma once
#include "App/Modes/StarsDrawing/Content/ChosenStars.h"

namespace App::StarsDrawing {

// Puts the characters into the menu's own order. Those that have no place in it come last, in the order of
// the manifest.
struct StarsCharactersSorter {
  void SortCharacters(std::vector<StarsDrawingMenuCardViewData>& characters) const;
};

}  // namespace App::StarsDrawing
