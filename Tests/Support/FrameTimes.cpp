#include "Support/FrameTimes.h"

#include <sys/resource.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>
#include <utility>

namespace Play {
namespace {

constexpr double FrameBudget = 1000.0 / 60;

double Share(std::vector<double>& sorted, double share) {
  return sorted[std::size_t(share * double(sorted.size() - 1))];
}

double PeakMegabytes() {
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  return double(usage.ru_maxrss) / 1024;
}

}  // namespace

FrameTimes::Moment FrameTimes::Moment::Now() {
  using Milliseconds = std::chrono::duration<double, std::milli>;
  return {Milliseconds(std::chrono::steady_clock::now().time_since_epoch()).count(),
          double(std::clock()) * 1000 / CLOCKS_PER_SEC};
}

void FrameTimes::Begin(std::string stage) {
  Print();
  stage_ = std::move(stage);
}

void FrameTimes::Start() { start_ = Moment::Now(); }

void FrameTimes::End() {
  const Moment now = Moment::Now();
  clock_.push_back(now.clock - start_.clock);
  processor_.push_back(now.processor - start_.processor);
}

void FrameTimes::Print() {
  if (clock_.empty()) return;
  double late = 0;
  for (const double frame : clock_) late += std::max(0.0, frame - FrameBudget);
  std::ranges::sort(clock_);
  std::ranges::sort(processor_);
  if (!std::exchange(hasTitle_, true))
    std::puts(
        "milliseconds a frame:    frames  median  of 20, 19  slowest  processor  of 20, 19  slowest  late s  "
        "peak MB");
  std::printf("%-24s %6zu %7.1f %10.1f %8.1f %10.1f %10.1f %8.1f %7.2f %8.0f\n", stage_.c_str(),
              clock_.size(), Share(clock_, 0.5), Share(clock_, 0.95), clock_.back(), Share(processor_, 0.5),
              Share(processor_, 0.95), processor_.back(), late / 1000, PeakMegabytes());
  std::fflush(stdout);
  clock_.clear();
  processor_.clear();
}

}  // namespace Play
