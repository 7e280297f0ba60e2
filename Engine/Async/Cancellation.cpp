#include "Async/Cancellation.h"

#include <utility>

#include "Core/Log.h"

namespace Engine {

CancellationToken::Registration& CancellationToken::Registration::operator=(Registration&& other) noexcept {
  if (this == &other) return *this;
  Remove();
  state_ = std::exchange(other.state_, {});
  key_ = other.key_;
  return *this;
}

void CancellationToken::Registration::Remove() {
  if (const auto state = state_.lock())
    std::erase_if(state->callbacks, [this](const auto& entry) { return entry.first == key_; });
  state_.reset();
}

CancellationToken::Registration CancellationToken::OnCancel(std::function<void()> callback) const {
  if (!state_) return {};
  if (state_->cancelled) {
    callback();
    return {};
  }
  const int key = ++state_->lastKey;
  state_->callbacks.emplace_back(key, std::move(callback));
  return {state_, key};
}

CancellationSource::CancellationSource(const std::vector<CancellationToken>& linked) {
  for (const CancellationToken& token : linked)
    links_.push_back(token.OnCancel([state = std::weak_ptr(state_)] {
      if (const auto mine = state.lock()) Cancel(mine);
    }));
}

void CancellationSource::Cancel() { Cancel(state_); }

void CancellationSource::Cancel(const std::shared_ptr<CancellationToken::State>& pinned) {
  const auto state = pinned;
  if (std::exchange(state->cancelled, true)) return;
  while (!state->callbacks.empty()) {
    const auto callback = std::move(state->callbacks.front().second);
    state->callbacks.erase(state->callbacks.begin());
    try {
      callback();
    } catch (...) {
      Log::Exception(std::current_exception(), "while cancelling");
    }
  }
}

CancellationToken CancellationSource::Restart() {
  Cancel();
  links_.clear();
  state_ = std::make_shared<CancellationToken::State>();
  return Token();
}

}  // namespace Engine
