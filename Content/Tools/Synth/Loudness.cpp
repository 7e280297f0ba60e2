#include "Loudness.h"

#include <algorithm>
#include <cmath>

namespace Synth {
namespace {

constexpr size_t Moment = 19200;  // 0.4 s
constexpr double HighestPeak = 0.84;
constexpr double RelativeGate = 0.1;

struct Biquad {
  double b0, b1, b2, a1, a2;
  double x1 = 0, x2 = 0, y1 = 0, y2 = 0;

  double Next(double x) {
    const double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    x2 = x1, x1 = x, y2 = y1, y1 = y;
    return y;
  }
};

// Adds the side's energy as the ear weighs it: highs more, lows less.
void AddEnergy(const Samples& side, std::vector<double>& energies) {
  Biquad head{1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585};
  Biquad lows{1, -2, 1, -1.99004745483398, 0.99007225036621};
  for (size_t i = 0; i < side.size(); ++i) {
    const double weighed = lows.Next(head.Next(side[i]));
    energies[i] += weighed * weighed;
  }
}

std::vector<double> MomentPowers(const Stereo& sound) {
  std::vector<double> energies(std::max(sound.left.size(), Moment));
  AddEnergy(sound.left, energies);
  AddEnergy(sound.right, energies);
  std::vector<double> powers;
  for (size_t from = 0; from + Moment <= energies.size(); from += Moment / 4) {
    double sum = 0;
    for (size_t i = from; i < from + Moment; ++i) sum += energies[i];
    powers.push_back(sum / Moment);
  }
  return powers;
}

double MeanAbove(const std::vector<double>& powers, double gate) {
  double sum = 0, count = 0;
  for (double power : powers) {
    if (power >= gate) sum += power, ++count;
  }
  return count > 0 ? sum / count : 0;
}

}  // namespace

double Loudness(const Stereo& sound) {
  const std::vector<double> powers = MomentPowers(sound);
  const double power = MeanAbove(powers, RelativeGate * MeanAbove(powers, 1e-7));
  return power > 0 ? std::max(-100.0, -0.691 + 10 * std::log10(power)) : -100;
}

double Peak(const Stereo& sound) {
  float peak = 0;
  for (const Samples* side : {&sound.left, &sound.right}) {
    for (float sample : *side) peak = std::max(peak, std::abs(sample));
  }
  return peak;
}

void SetLoudness(Stereo& sound, double loudness) {
  const double gain = std::min(Gain(loudness - Loudness(sound)), HighestPeak / std::max(Peak(sound), 1e-9));
  for (Samples* side : {&sound.left, &sound.right}) {
    for (float& sample : *side) sample = static_cast<float>(sample * gain);
  }
}

}  // namespace Synth
