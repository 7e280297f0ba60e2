#include "Percussion.h"

#include <algorithm>
#include <cmath>

#include "../Filter.h"
#include "../Tone.h"

namespace Synth {
namespace {

// Noise in one colour that swells for `attack` and then dies away.
Samples Hiss(double hz, double sharpness, double attack, double seconds, Random& random) {
  Samples samples(Count(attack + seconds));
  Filter filter(hz, sharpness);
  for (size_t i = 0; i < samples.size(); ++i) {
    const double after = Seconds(i) - attack;
    const double level = after < 0 ? 1 + after / attack : std::exp(-6.9 * after / seconds);
    filter.Feed(random.Noise());
    samples[i] = static_cast<float>(3 * filter.band * level * level);
  }
  return samples;
}

}  // namespace

Samples Kick(const Note& note, const Settings&, Random&) {
  Samples samples(Count(0.28));
  double turns = 0;
  for (size_t i = 0; i < samples.size(); ++i) {
    const double seconds = Seconds(i);
    turns += (52 + 70 * std::exp(-seconds / 0.025)) / SampleRate;
    const double level = std::min(1.0, seconds / 0.003) * std::exp(-seconds / 0.06);
    samples[i] = static_cast<float>(std::sin(2 * Pi * turns) * level * note.strength);
  }
  return samples;
}

Samples Shaker(const Note&, const Settings&, Random& random) { return Hiss(6800, 0.9, 0.025, 0.09, random); }

Samples Brush(const Note&, const Settings&, Random& random) { return Hiss(2600, 0.6, 0.012, 0.22, random); }

Samples Block(const Note& note, const Settings& settings, Random&) {
  const double ring = settings.Number("ring", 1);
  Samples samples(Count(0.16 * ring));
  Ring(samples, note.fromHz, 0.12 * ring, 1);
  Ring(samples, note.fromHz * 2.57, 0.05 * ring, 0.35);
  Ring(samples, note.fromHz * 4.3, 0.02 * ring, 0.15);
  return samples;
}

Samples Pop(const Note& note, const Settings& settings, Random&) {
  Samples samples(Count(note.length * 1.6));
  const double fall = settings.Number("fall", 3);
  double turns = 0;
  for (size_t i = 0; i < samples.size(); ++i) {
    const double seconds = Seconds(i);
    turns += note.HzAt(seconds) / SampleRate;
    const double level = std::min(1.0, seconds / 0.004) * std::exp(-fall * seconds / note.length);
    const double tone = std::sin(2 * Pi * turns) + 0.12 * std::sin(4 * Pi * turns);
    samples[i] = static_cast<float>(tone * level);
  }
  return samples;
}

Samples Click(const Note& note, const Settings&, Random& random) {
  Samples samples = Hiss(note.fromHz * 4, 1.2, 0.001, 0.018, random);
  samples.resize(Count(0.06));
  Ring(samples, note.fromHz * 2, 0.035, 0.5);
  return samples;
}

}  // namespace Synth
