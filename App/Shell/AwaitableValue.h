#pragma once
#include <utility>
#include <vector>

#include "Async/Task.h"

namespace App::Shell {

// One value of the app that flows can wait for.
template <class T>
class AwaitableValue : public Engine::Tracked {
 public:
  const T& Value() const { return _value; }
  void SetValue(T value) {
    _value = std::move(value);
    for (const auto& waiting : std::exchange(_waiting, {})) waiting.TrySetResult(_value);
  }

  // The next value that is set: co_await it again and again to follow them all.
  Engine::Task<T> Next(Engine::CancellationToken token = {}) {
    const Engine::CompletionSource<T> next;
    _waiting.push_back(next);
    const auto registration = token.OnCancel([next] { next.TrySetCancelled(); });
    co_return co_await next.GetTask();
  }

 private:
  T _value{};
  std::vector<Engine::CompletionSource<T>> _waiting;
};

}  // namespace App::Shell
