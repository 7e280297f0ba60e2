#include "Noises.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "../Filter.h"
#include "../Tone.h"

namespace Synth {
namespace {

constexpr size_t TuneEvery = 32;

// Spreads small sounds evenly but not regularly over the note.
template <class Add>
void Scatter(const Note& note, const Settings& settings, double perSecond, Random& random, Add add) {
  const int many =
      std::max(1, static_cast<int>(std::lround(settings.Number("many", perSecond) * note.length)));
  for (int i = 0; i < many; ++i) add(note.length * (i + random.Between(0, 0.95)) / many);
}

}  // namespace

Samples Whoosh(const Note& note, const Settings& settings, Random& random) {
  const Curve tone = settings.Moving("tone", Curve({300, 2200, 600}));
  const Curve volume = settings.Moving("volume", Curve({0, 1, 0}));
  const double sharpness = settings.Number("sharp", 1.2);
  Samples samples(Count(note.length));
  Filter first, second;
  for (size_t i = 0; i < samples.size(); ++i) {
    const double way = Seconds(i) / note.length;
    if (i % TuneEvery == 0) {
      first.Tune(tone.PitchAt(way), sharpness);
      second.Tune(tone.PitchAt(way), sharpness);
    }
    first.Feed(random.Noise());
    second.Feed(first.band);
    const double level = volume.At(way);
    samples[i] = static_cast<float>(second.band * level * level * (3 - 2 * level));
  }
  return samples;
}

Samples Rub(const Note& note, const Settings& settings, Random& random) {
  const Swell swell = ReadSwell(settings, {0.4, 0.4});
  const double grain = settings.Number("grain", 0.3);
  const double strokes = settings.Number("strokes", 0);
  Filter tooth(settings.Number("rough", 90), 0.7);
  Filter colour(settings.Number("tone", 1500), settings.Number("sharp", 0.8));
  Filter softer = colour;
  Samples samples(Count(note.length + swell.release));
  for (size_t i = 0; i < samples.size(); ++i) {
    tooth.Feed(random.Noise());
    const double scratch = std::min(3.0, std::abs(tooth.low) * 14);
    const double wave = 1 - 0.3 * std::cos(2 * Pi * strokes * Seconds(i) / note.length);
    colour.Feed(random.Noise() * std::lerp(1, scratch, grain));
    softer.Feed(colour.band);
    samples[i] = static_cast<float>(softer.band * wave * swell.At(Seconds(i), note.length));
  }
  return samples;
}

Samples Bubbles(const Note& note, const Settings& settings, Random& random) {
  Samples samples(Count(note.length + 0.2));
  Scatter(note, settings, 12, random, [&](double at) {
    const double seconds = random.Between(0.03, 0.08);
    const double hz = note.fromHz * random.Between(0.8, 2.4);
    const double strength = random.Between(0.3, 1);
    double turns = 0;
    for (size_t i = 0; i < Count(seconds * 2); ++i) {
      const double way = Seconds(i) / seconds;
      turns += hz * (1 + 0.5 * way) / SampleRate;
      const double level = strength * std::min(1.0, way * 6) * std::exp(-3.5 * way);
      samples[std::min(samples.size() - 1, Count(at) + i)] +=
          static_cast<float>(std::sin(2 * Pi * turns) * level);
    }
  });
  return samples;
}

Samples Sparkles(const Note& note, const Settings& settings, Random& random) {
  constexpr std::array<int, 7> Steps = {0, 2, 4, 7, 9, 12, 14};  // never a wrong note
  const double ring = 0.7 * settings.Number("ring", 1);
  Samples samples(Count(note.length + ring));
  Scatter(note, settings, 10, random, [&](double at) {
    const double way = at / note.length;
    const size_t step = static_cast<size_t>(random.Between(0, Steps.size()));
    const double hz = note.HzAt(way * note.length) * std::pow(2, Steps[step] / 12.0);
    const double strength = random.Between(0.25, 0.8);
    Ring(samples, hz, ring, strength, at);
    Ring(samples, hz * 2.76, ring / 4, strength * 0.15, at);
  });
  return samples;
}

Samples Crackle(const Note& note, const Settings& settings, Random& random) {
  const Curve tone = settings.Moving("tone", 3000);
  Samples samples(Count(note.length + 0.03));
  Scatter(note, settings, 60, random, [&](double at) {
    const double hz = tone.PitchAt(at / note.length) * random.Between(0.6, 1.6);
    Ring(samples, hz, random.Between(0.004, 0.02), std::pow(random.Between(0.2, 1), 2), at);
  });
  return samples;
}

}  // namespace Synth
