#include "Breath.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

#include "../Filter.h"
#include "../Tone.h"

namespace Synth {
namespace {

void AddBreath(Samples& samples, const Note& note, double strength, Random& random) {
  Filter filter(note.fromHz * 2, 1.5);
  for (float& sample : samples) {
    filter.Feed(random.Noise());
    sample += static_cast<float>(filter.band * strength * std::abs(sample));
  }
}

// The mouth's three resonances, for a head as small as the creature's.
struct Mouth {
  std::array<double, 3> hz;
};

Mouth MouthFor(char vowel) {
  switch (vowel) {
    case 'a':
      return {{1050, 1600, 3600}};
    case 'e':
      return {{620, 2500, 3500}};
    case 'i':
      return {{420, 3000, 3900}};
    case 'o':
      return {{640, 1150, 3400}};
    case 'u':
      return {{430, 900, 3200}};
    case 'm':
      return {{330, 1000, 2900}};
    default:
      throw std::invalid_argument(std::string("\"") + vowel + "\" is no vowel: use a, e, i, o, u or m");
  }
}

Mouth Between(const Mouth& from, const Mouth& to, double way) {
  Mouth mouth = to;
  for (size_t i = 0; i < 3; ++i) mouth.hz[i] = std::lerp(from.hz[i], to.hz[i], way);
  return mouth;
}

class Resonator {
 public:
  void Shape(const Mouth& mouth) {
    for (size_t i = 0; i < 3; ++i) filters_[i].Tune(mouth.hz[i], Sharpness[i]);
  }

  double Next(double throat) {
    double out = 0.12 * throat;
    for (size_t i = 0; i < 3; ++i) {
      filters_[i].Feed(throat);
      out += filters_[i].band * Strength[i];
    }
    return out;
  }

 private:
  static constexpr std::array<double, 3> Sharpness = {5, 8, 9};
  static constexpr std::array<double, 3> Strength = {1, 0.8, 0.35};
  std::array<Filter, 3> filters_;
};

const Wave& Throat() {
  static const Wave Buzz([] {
    std::vector<double> overtones;
    for (int n = 1; n <= 18; ++n) overtones.push_back(1 / std::pow(n, 1.5));
    return overtones;
  }());
  return Buzz;
}

}  // namespace

Samples Whistle(const Note& note, const Settings& settings, Random& random) {
  static const Wave Lips({1, 0.04, 0.015});
  Samples samples = Sing(Lips, note, ReadSwell(settings, {0.03, 0.06}), settings.Number("vibrato", 0.25));
  AddBreath(samples, note, 0.25, random);
  return samples;
}

Samples Flute(const Note& note, const Settings& settings, Random& random) {
  static const Wave Pipe({0.6, 0.13, 0.06, 0.02});
  Samples samples = Sing(Pipe, note, ReadSwell(settings, {0.07, 0.14}), settings.Number("vibrato", 0.18));
  AddBreath(samples, note, 0.25, random);
  return samples;
}

Samples Babble(const Note& note, const Settings& settings, Random& random) {
  constexpr double Opening = 0.07;
  constexpr size_t ShapeEvery = 32;
  const std::string vowels = settings.Text("vowels", "a");
  const Mouth closed = MouthFor('m');
  const Mouth open = MouthFor(vowels[static_cast<size_t>(note.number) % vowels.size()]);
  Samples samples = Sing(Throat(), note, ReadSwell(settings, {0.025, 0.07}), settings.Number("vibrato", 0.3));
  Resonator mouth;
  for (size_t i = 0; i < samples.size(); ++i) {
    const double way = std::min(1.0, Seconds(i) / Opening);
    if (i % ShapeEvery == 0) mouth.Shape(Between(closed, open, way));
    samples[i] = static_cast<float>(mouth.Next(samples[i]) * (0.4 + 0.6 * way));
  }
  AddBreath(samples, note, 0.2, random);
  CutAbove(samples, 5200);
  return samples;
}

}  // namespace Synth
