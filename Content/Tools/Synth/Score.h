#pragma once

#include <vector>

#include "Recipe.h"
#include "Sound.h"

namespace Synth {

struct Voice {
  const Line* line = nullptr;
  std::vector<Note> notes;
};

// A recipe with every note at its time: parts in their order, short lines repeated under the chords.
struct Score {
  double length = 0;  // seconds
  std::vector<Voice> voices;
};

Score WriteScore(const Recipe& recipe);

}  // namespace Synth
