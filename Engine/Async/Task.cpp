#include "Async/Task.h"

#include <mutex>

#include "Core/Log.h"

namespace Engine {
namespace Detail {

TaskStateBase::~TaskStateBase() {
  if (outcome == Outcome::Failed && !seen_) Log::Exception(error_, "unobserved");
}

bool TaskStateBase::Finish(Engine::Outcome how, std::exception_ptr why) {
  if (outcome != Outcome::Pending) return false;
  outcome = how;
  error_ = std::move(why);
  const auto waiting = std::move(waiting_);
  for (const auto& continuation : waiting) continuation();
  return true;
}

void TaskStateBase::WhenFinished(std::function<void()> continuation) {
  if (outcome != Outcome::Pending) return continuation();
  waiting_.push_back(std::move(continuation));
}

void EndFlow() { throw Cancelled(); }

void TaskStateBase::ThrowUnlessDone() {
  seen_ = true;
  if (outcome == Outcome::Cancelled) throw Cancelled();
  if (outcome == Outcome::Failed) std::rethrow_exception(error_);
}

namespace {
std::mutex openLock;
std::list<std::weak_ptr<TaskStateBase>> openSources;
}  // namespace

OpenSource::OpenSource(std::weak_ptr<TaskStateBase> state) {
  const std::lock_guard lock(openLock);
  place_ = openSources.insert(openSources.end(), std::move(state));
}

OpenSource::~OpenSource() {
  const std::lock_guard lock(openLock);
  openSources.erase(place_);
}

bool OpenSource::CancelAll() {
  std::vector<std::shared_ptr<TaskStateBase>> awaited;
  {
    const std::lock_guard lock(openLock);
    for (const auto& open : openSources)
      if (auto state = open.lock(); state && state->IsAwaited()) awaited.push_back(std::move(state));
  }
  for (const auto& state : awaited) state->Finish(Outcome::Cancelled);
  return !awaited.empty();
}

}  // namespace Detail

Task<> WhenAll(std::vector<Task<>> tasks) {
  const CompletionSource<> end;
  const auto left = std::make_shared<std::size_t>(tasks.size());
  for (const Task<>& task : tasks) {
    auto* state = task.Shared().get();
    state->WhenFinished([state, end, left] {
      if (state->outcome == Outcome::Failed) end.TrySetFailure(state->Error());
      if (state->outcome == Outcome::Cancelled) end.TrySetCancelled();
      if (--*left == 0) end.TrySetResult();
    });
  }
  if (!tasks.empty()) co_await end.GetTask();
}

Task<std::size_t> WhenAny(std::vector<Task<>> tasks) {
  const CompletionSource<std::size_t> first;
  for (std::size_t i = 0; i < tasks.size(); ++i)
    tasks[i].Shared()->WhenFinished([first, i] { first.TrySetResult(i); });
  co_return co_await first.GetTask();
}

}  // namespace Engine
