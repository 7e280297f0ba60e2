/*
 * Picks how much of a part has to be traced.
 */
#include "App/Modes/Characters/Page/TracingSettings.h"

#include <algorithm>
#include <cstdlib>

namespace App::Characters {

int TracingSettings::GetPercent(int perimeter) const {
  const auto distance = [perimeter](const RegionTuning& tuning) {
    return std::abs(tuning.perimeter - perimeter);
  };
  // The list must not be empty. 1500 is as near to 2000 as to 1000 and gets the 70 of the first
  // entry.
  return std::ranges::min_element(regions, {}, distance)->fillPercent;
}

}  // namespace App::Characters
