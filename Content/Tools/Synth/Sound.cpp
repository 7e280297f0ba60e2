#include "Sound.h"

#include <algorithm>
#include <cmath>

namespace Synth {

double Note::HzAt(double seconds) const {
  if (fromHz == toHz) return fromHz;
  const double way = std::clamp(seconds / length, 0.0, 1.0);
  return fromHz * std::pow(toHz / fromHz, way * way * (3 - 2 * way));
}

double Gain(double decibels) { return std::pow(10, decibels / 20); }

double Random::Between(double low, double high) {
  state_ += 0x9E3779B97F4A7C15u;
  uint64_t mixed = state_;
  mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9u;
  mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EBu;
  mixed ^= mixed >> 31;
  return low + (high - low) * (static_cast<double>(mixed >> 11) / 9007199254740992.0);
}

}  // namespace Synth
