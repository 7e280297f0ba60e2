#include "Tone.h"

#include <algorithm>
#include <cmath>

namespace Synth {
namespace {

constexpr size_t TableSize = 4096;
constexpr double VibratoHz = 5.2;
constexpr double VibratoDelay = 0.25;
constexpr double SemitoneBend = 0.0578;
constexpr size_t BendEvery = 16;

}  // namespace

void Ring(Samples& samples, double hz, double seconds, double strength, double from) {
  if (hz > 0.42 * SampleRate) return;
  const size_t start = Count(from);
  const size_t end = std::min(samples.size(), start + Count(seconds * 1.3));
  const double loss = std::pow(0.001, 1 / (seconds * SampleRate));
  const double turn = 2 * loss * std::cos(2 * Pi * hz / SampleRate);
  double before = -strength * std::sin(2 * Pi * hz / SampleRate) / loss, now = 0;
  for (size_t i = start; i < end; ++i) {
    samples[i] += static_cast<float>(now);
    const double next = turn * now - loss * loss * before;
    before = now;
    now = next;
  }
}

Wave::Wave(const std::vector<double>& overtones) : table_(TableSize + 1) {
  for (size_t i = 0; i <= TableSize; ++i) {
    for (size_t n = 0; n < overtones.size(); ++n) {
      table_[i] += overtones[n] * std::sin(2 * Pi * static_cast<double>((n + 1) * i) / TableSize);
    }
  }
}

double Wave::At(double turns) const {
  const double place = (turns - std::floor(turns)) * TableSize;
  const size_t before = std::min(static_cast<size_t>(place), TableSize - 1);
  return std::lerp(table_[before], table_[before + 1], place - static_cast<double>(before));
}

double Swell::At(double seconds, double length) const {
  const double in = attack > 0 ? std::clamp(seconds / attack, 0.0, 1.0) : 1;
  const double out = release > 0 ? std::clamp((length + release - seconds) / release, 0.0, 1.0) : 1;
  return std::sqrt(in * in * (3 - 2 * in) * out * out * (3 - 2 * out));
}

Swell ReadSwell(const Settings& settings, Swell otherwise) {
  return {settings.Number("attack", otherwise.attack), settings.Number("release", otherwise.release)};
}

Samples Sing(const Wave& wave, const Note& note, const Swell& swell, double vibrato, double detune) {
  Samples samples(Count(note.length + swell.release));
  const double tuning = std::pow(2, detune / 12);
  double turns = 0, step = 0;
  for (size_t i = 0; i < samples.size(); ++i) {
    const double seconds = Seconds(i);
    if (i % BendEvery == 0) {
      const double depth = vibrato * std::clamp((seconds - VibratoDelay) / VibratoDelay, 0.0, 1.0);
      const double bend = 1 + SemitoneBend * depth * std::sin(2 * Pi * VibratoHz * seconds);
      step = note.HzAt(seconds) * tuning * bend / SampleRate;
    }
    turns += step;
    samples[i] = static_cast<float>(wave.At(turns) * swell.At(seconds, note.length));
  }
  return samples;
}

}  // namespace Synth
