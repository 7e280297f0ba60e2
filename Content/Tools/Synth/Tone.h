#pragma once

#include <vector>

#include "Settings.h"
#include "Sound.h"

namespace Synth {

// Adds a struck tone that dies away: down to a thousandth after `seconds`.
void Ring(Samples& samples, double hz, double seconds, double strength, double from = 0);

// One period of a held tone, made of its overtones' strengths.
class Wave {
 public:
  explicit Wave(const std::vector<double>& overtones);
  double At(double turns) const;

 private:
  std::vector<double> table_;
};

// How a held note swells and fades; the fade begins when the note's length is over. Where one note fades as
// the next swells, their power together stays even.
struct Swell {
  double attack;
  double release;

  double At(double seconds, double length) const;
};
Swell ReadSwell(const Settings& settings, Swell otherwise);

// Plays a wave along the note's glide. Vibrato is in semitones.
Samples Sing(const Wave& wave, const Note& note, const Swell& swell, double vibrato, double detune = 0);

}  // namespace Synth
