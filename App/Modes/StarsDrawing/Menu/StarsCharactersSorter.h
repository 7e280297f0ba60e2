#pragma once
#include "App/Modes/StarsDrawing/Content/ChosenStars.h"

namespace App::StarsDrawing {

// The menu's order, whatever that of the list is. Those that it doesn't know come last, as they are listed.
struct StarsCharactersSorter {
  void SortCharacters(std::vector<StarsDrawingMenuCardViewData>& characters) const;
};

}  // namespace App::StarsDrawing
