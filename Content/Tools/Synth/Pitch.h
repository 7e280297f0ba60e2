#pragma once

#include <string>
#include <vector>

namespace Synth {

// Pitches are counted in semitones, 69 being the A of 440 Hz.
struct Chord {
  int root = 0;            // 0 is C, 11 is B
  std::vector<int> tones;  // above the root
};

double ToHz(double pitch);
int ParsePitch(const std::string& name);    // "C4", "F#5", "Bb3"
Chord ParseChord(const std::string& name);  // "C", "Am", "G7", "Fmaj7", "Dsus4"

int FirstAtOrAbove(int pitchClass, int lowest);
// The n-th tone (from 1) of the chord, counted upwards from `lowest`: neighbouring chords stay close
// together.
int ChordTone(const Chord& chord, int n, int lowest);

}  // namespace Synth
