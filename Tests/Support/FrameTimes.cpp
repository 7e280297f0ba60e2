#include "Support/FrameTimes.h"

#include <sys/resource.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>
#include <thread>
#include <utility>

namespace Play {
namespace {

using Milliseconds = std::chrono::duration<double, std::milli>;

constexpr double FrameBudget = 1000.0 / 60;

double Share(std::vector<double>& sorted, double share) {
  return sorted[std::size_t(share * double(sorted.size() - 1))];
}

double Read(clockid_t clock) {
  timespec now{};
  clock_gettime(clock, &now);
  return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

double PeakMegabytes() {
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  return double(usage.ru_maxrss) / 1024;
}

}  // namespace

FrameTimes::Moment FrameTimes::Moment::Now() {
  return {Read(CLOCK_MONOTONIC), Read(CLOCK_PROCESS_CPUTIME_ID), Read(CLOCK_THREAD_CPUTIME_ID)};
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
  mainThread_.push_back(now.mainThread - start_.mainThread);
}

void FrameTimes::WaitForNext() {
  std::this_thread::sleep_for(Milliseconds(FrameBudget - clock_.back()));
  waited_ += Moment::Now().clock - start_.clock;
}

void FrameTimes::Print() {
  if (clock_.empty()) return;
  double late = 0;
  for (const double frame : clock_) late += std::max(0.0, frame - FrameBudget);
  std::ranges::sort(clock_);
  std::ranges::sort(processor_);
  if (!std::exchange(hasTitle_, true))
    std::puts(
        "milliseconds a frame:        frames  median  of 20, 19  slowest  processor  of 20, 19  slowest  "
        "main thread's slowest  late s  curtain s  peak MB");
  std::printf("%-28s %6zu %7.1f %10.1f %8.1f %10.1f %10.1f %8.1f %22.1f %7.2f %10.2f %8.0f\n", stage_.c_str(),
              clock_.size(), Share(clock_, 0.5), Share(clock_, 0.95), clock_.back(), Share(processor_, 0.5),
              Share(processor_, 0.95), processor_.back(), std::ranges::max(mainThread_), late / 1000,
              std::exchange(waited_, 0) / 1000, PeakMegabytes());
  std::fflush(stdout);
  for (auto* times : {&clock_, &processor_, &mainThread_}) times->clear();
}

}  // namespace Play
