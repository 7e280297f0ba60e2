#include "Pitch.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <stdexcept>

namespace Synth {
namespace {

const std::map<std::string, std::vector<int>> ChordTones = {
    {"", {0, 4, 7}},         {"m", {0, 3, 7}},    {"7", {0, 4, 7, 10}}, {"m7", {0, 3, 7, 10}},
    {"maj7", {0, 4, 7, 11}}, {"6", {0, 4, 7, 9}}, {"m6", {0, 3, 7, 9}}, {"add9", {0, 2, 4, 7}},
    {"sus2", {0, 2, 7}},     {"sus4", {0, 5, 7}}, {"dim", {0, 3, 6}},   {"9", {0, 2, 4, 10}},
};

// Takes the letter and its sharp or flat off the front of the name.
int TakePitchClass(std::string& name) {
  static const std::string Letters = "C D EF G A B";
  const size_t place = name.empty() || name[0] == ' ' ? std::string::npos : Letters.find(name[0]);
  if (place == std::string::npos) throw std::invalid_argument("\"" + name + "\" is no note");
  int pitchClass = static_cast<int>(place);
  name.erase(0, 1);
  if (name.starts_with('#')) ++pitchClass;
  if (name.starts_with('b')) --pitchClass;
  if (name.starts_with('#') || name.starts_with('b')) name.erase(0, 1);
  return pitchClass;
}

}  // namespace

double ToHz(double pitch) { return 440 * std::pow(2, (pitch - 69) / 12); }

int ParsePitch(const std::string& name) {
  std::string rest = name;
  const int pitchClass = TakePitchClass(rest);
  if (rest.size() != 1 || rest[0] < '0' || rest[0] > '9') {
    throw std::invalid_argument("\"" + name +
                                "\" is no note: write a letter and its octave, as in C4 or F#5");
  }
  return 12 * (rest[0] - '0' + 1) + pitchClass;
}

Chord ParseChord(const std::string& name) {
  std::string kind = name;
  const int root = (TakePitchClass(kind) + 12) % 12;
  const auto tones = ChordTones.find(kind);
  if (tones == ChordTones.end()) throw std::invalid_argument("\"" + name + "\" is no known chord");
  return {root, tones->second};
}

int FirstAtOrAbove(int pitchClass, int lowest) { return lowest + ((pitchClass - lowest) % 12 + 12) % 12; }

int ChordTone(const Chord& chord, int n, int lowest) {
  std::vector<int> pitches;
  for (int tone : chord.tones) pitches.push_back(FirstAtOrAbove(chord.root + tone, lowest));
  std::sort(pitches.begin(), pitches.end());
  const int size = static_cast<int>(pitches.size());
  return pitches[static_cast<size_t>((n - 1) % size)] + 12 * ((n - 1) / size);
}

}  // namespace Synth
