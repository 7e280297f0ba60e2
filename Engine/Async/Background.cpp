#include "Async/Background.h"

#include "Core/Failure.h"
#include "Core/Run.h"

namespace Engine {
namespace {
constexpr int ThreadCount = 3;
thread_local bool isWorker = false;
}  // namespace

Background& Background::Current() { return OfRun<Background>(); }

Background::~Background() {
  {
    const std::lock_guard lock(mutex_);
    ending_ = true;
  }
  changed_.notify_all();
  for (std::thread& thread : threads_) thread.join();
}

bool Background::IsOffMainThread() { return isWorker; }

void Background::StartThreads() {
  for (int i = 0; i < ThreadCount; ++i) threads_.emplace_back([this] { Loop(); });
}

void Background::Work(std::function<void()> offMainThread) {
  {
    const std::lock_guard lock(mutex_);
    if (threads_.empty()) StartThreads();
    work_.push_back(std::move(offMainThread));
  }
  changed_.notify_all();
}

void Background::Post(std::function<void()> toMainThread) {
  const std::lock_guard lock(mutex_);
  results_.push_back(std::move(toMainThread));
}

// Work that was asked for is done even when the run ends: it may be a child's drawing.
void Background::Loop() {
  isWorker = true;
  std::unique_lock lock(mutex_);
  for (;;) {
    changed_.wait(lock, [this] { return ending_ || !work_.empty(); });
    if (work_.empty()) return;
    const auto work = std::move(work_.front());
    work_.pop_front();
    ++busy_;
    lock.unlock();
    work();
    lock.lock();
    --busy_;
    changed_.notify_all();
  }
}

void Background::DeliverResults() {
  std::vector<std::function<void()>> results;
  {
    const std::lock_guard lock(mutex_);
    results.swap(results_);
  }
  for (const auto& result : results) result();
}

std::exception_ptr CaughtInBackground() {
  try {
    throw;
  } catch (const std::bad_alloc&) {
    return std::make_exception_ptr(Failure("there is too little memory"));
  } catch (...) {
    return std::current_exception();
  }
}

bool Background::IsIdle() {
  const std::lock_guard lock(mutex_);
  return work_.empty() && busy_ == 0 && results_.empty();
}

void Background::Finish() {
  std::unique_lock lock(mutex_);
  changed_.wait(lock, [this] { return work_.empty() && busy_ == 0; });
}

}  // namespace Engine
