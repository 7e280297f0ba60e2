#include "Filter.h"

#include <algorithm>
#include <cmath>

namespace Synth {

void Filter::Tune(double hz, double sharpness) {
  bend_ = std::tan(Pi * std::clamp(hz, 10.0, 0.45 * SampleRate) / SampleRate);
  damping_ = 1 / sharpness;
}

void Filter::Feed(double input) {
  high = (input - (damping_ + bend_) * first_ - second_) / (1 + bend_ * (bend_ + damping_));
  const double middle = bend_ * high + first_;
  low = bend_ * middle + second_;
  first_ = bend_ * high + middle;
  second_ = bend_ * middle + low;
  band = middle * damping_;
}

void CutBelow(Samples& samples, double hz) {
  Filter filter(hz, 0.7);
  for (float& sample : samples) {
    filter.Feed(sample);
    sample = static_cast<float>(filter.high);
  }
}

void CutAbove(Samples& samples, double hz) {
  Filter filter(hz, 0.7);
  for (float& sample : samples) {
    filter.Feed(sample);
    sample = static_cast<float>(filter.low);
  }
}

}  // namespace Synth
