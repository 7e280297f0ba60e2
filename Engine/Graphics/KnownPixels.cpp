#include "Graphics/KnownPixels.h"

#include <ctime>
#include <numeric>

namespace Engine {
namespace {

double Read(clockid_t clock) {
  timespec now{};
  clock_gettime(clock, &now);
  return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}

// Only one of these clocks goes on in a sleep.
double SecondsAsleep() { return Read(CLOCK_BOOTTIME) - Read(CLOCK_MONOTONIC); }

Image ManyColors() {
  Image colors(8, 8);
  std::iota(colors.bytes.begin(), colors.bytes.end(), std::uint8_t{1});
  return colors;
}

}  // namespace

KnownPixels::KnownPixels() : secondsAsleep(SecondsAsleep), pixels_(ManyColors()), slept_(SecondsAsleep()) {}

bool KnownPixels::AreLost() {
  constexpr double Moment = 0.1;  // may pass between two looks at clocks
  const double slept = secondsAsleep();
  if (slept < slept_ + Moment) return areLost_;
  slept_ = slept;
  return areLost_ = areLost_ || pixels_.Read() != ManyColors();
}

}  // namespace Engine
