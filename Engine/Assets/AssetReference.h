#pragma once
#include <memory>
#include <string>

#include "Assets/Resources.h"

namespace Engine {

// A built-in asset that settings name and somebody loads when it is needed. Copies are the same reference
// and count together: what was loaded twice is released twice. It can be loaded again after that.
template <class T>
class AssetReference {
 public:
  AssetReference() = default;
  AssetReference(std::string name) : state_(std::make_shared<State>()) {  // NOLINT: settings just name it
    state_->name = std::move(name);
  }
  AssetReference(const char* name) : AssetReference(std::string(name)) {}  // NOLINT

  const std::string& Name() const { return state_->name; }
  // False for one that was left empty.
  explicit operator bool() const { return state_ && !state_->name.empty(); }
  bool operator==(const AssetReference&) const = default;  // the same one, not just the same name

  // None when it is missing.
  Task<std::shared_ptr<T>> Load() const {
    if (!*this) return Start([]() -> Task<std::shared_ptr<T>> { co_return nullptr; });
    if (state_->loads++ == 0) state_->loading = Resources::LoadAsync<T>(state_->name);
    return state_->loading;
  }
  void Release() const {
    if (IsLoadedOrLoading() && --state_->loads == 0) state_->loading = {};
  }

  bool IsLoadedOrLoading() const { return state_ && state_->loads > 0; }
  bool HasSucceeded() const { return Result() != nullptr; }
  // None unless it is loaded.
  std::shared_ptr<T> Result() const {
    const bool isDone = state_ && state_->loading.Outcome() == Outcome::Done;
    return isDone ? state_->loading.Result() : nullptr;
  }

 private:
  struct State {
    std::string name;
    int loads = 0;
    Task<std::shared_ptr<T>> loading;
  };
  std::shared_ptr<State> state_;
};

}  // namespace Engine
