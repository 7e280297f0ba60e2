#pragma once
#include "Motion/ObjectTweens.h"

namespace Engine {

// Cancels its token after so much game time, or when the given one is cancelled. Once destroyed, it cancels
// nothing any more.
class Timeout {
 public:
  Timeout(const Tracked& owner, float seconds, const CancellationToken& token)
      : source_({token}), end_(CallLater(owner, seconds, [this] { isOver_ = true, source_.Cancel(); })) {}
  Timeout(const Timeout&) = delete;
  ~Timeout() { end_.Kill(); }

  CancellationToken Token() const { return source_.Token(); }
  bool IsOver() const { return isOver_; }

 private:
  bool isOver_ = false;
  CancellationSource source_;
  Tween end_;
};

}  // namespace Engine
