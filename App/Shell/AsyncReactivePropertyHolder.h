#pragma once
#include <utility>
#include <vector>

#include "Async/Task.h"

namespace App::Shell {

// One value of the app that flows can wait for.
template <class T>
class AsyncReactivePropertyHolder : public Engine::Tracked {
 public:
  const T& Value() const { return value_; }
  void SetValue(T value) {
    value_ = std::move(value);
    for (const auto& waiting : std::exchange(waiting_, {})) waiting.TrySetResult(value_);
  }

  // The next value that is set: co_await it again and again to follow them all.
  Engine::Task<T> Next(Engine::CancellationToken token = {}) {
    const Engine::CompletionSource<T> next;
    waiting_.push_back(next);
    const auto registration = token.OnCancel([next] { next.TrySetCancelled(); });
    co_return co_await next.GetTask();
  }

 private:
  T value_{};
  std::vector<Engine::CompletionSource<T>> waiting_;
};

}  // namespace App::Shell
