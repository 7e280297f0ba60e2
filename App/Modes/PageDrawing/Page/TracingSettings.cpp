/*
 * Finds the share of a part to trace by its size.
 */
#include "App/Modes/PageDrawing/Page/TracingSettings.h"

#include <algorithm>
#include <cstdlib>

namespace App::PageDrawing {

// The first wins a tie: 1500 lies between 2000 and 1000 and gets 70. Regions mustn't be empty.
int TracingSettings::GetPercent(int perimeter) const {
  const auto distance = [perimeter](const RegionTuning& tuning) {
    return std::abs(tuning.Perimeter - perimeter);
  };
  return std::ranges::min_element(Regions, {}, distance)->FillPercent;
}

}  // namespace App::PageDrawing
