#pragma once

#include <istream>
#include <string>
#include <vector>

#include "Settings.h"

namespace Synth {

struct Line {
  int row = 0;  // in the file, for messages
  std::string instrument;
  Settings settings;
  std::vector<std::string> steps;  // notes, rests and bar lines
};

struct Part {
  std::string name;
  std::vector<std::string> chords;  // one a bar
  std::vector<Line> lines;
};

// A sound or a piece of music as written down. The language is told in Content/Sounds/README.md.
struct Recipe {
  double tempo = 60;  // beats a minute: unless told otherwise a beat is a second
  double bar = 4;     // beats
  double swing = 0;
  double loudness = -24;
  double room = 0.15;
  bool loop = false;
  std::vector<Line> everywhere;  // lines before the first part sound in every part
  std::vector<Part> parts;
  std::vector<std::string> order;
};

Recipe ReadRecipe(std::istream& text);

[[noreturn]] void FailAt(int row, const std::string& why);

}  // namespace Synth
