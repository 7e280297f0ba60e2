#pragma once
#include <functional>

#include "Async/FrameLoop.h"
#include "Async/Task.h"

namespace Engine {

// Waits for a point of a frame; a cancelled one throws Cancelled when its point comes.
class FrameWait {
 public:
  FrameWait(Phase phase, CancellationToken token, double due = 0, bool unscaled = false)
      : phase_(phase), wait_{{}, std::move(token), due, unscaled, 0} {}

  bool await_ready() const { return wait_.token.IsCancelled() || FrameLoop::Current().IsClosing(); }
  void await_suspend(std::coroutine_handle<> flow);
  void await_resume() const {
    if (await_ready()) throw Cancelled();
  }

 private:
  Phase phase_;
  FrameLoop::Wait wait_;
};

// The phase's next occurrence: this frame's if that is still to come. Update alone is always a later frame's.
FrameWait At(Phase phase, CancellationToken token = {});
FrameWait NextFrame(CancellationToken token = {});
FrameWait NextFixedStep(CancellationToken token = {});
// Delay counts game time, UnscaledDelay real time. Both are checked once a frame.
FrameWait Delay(double seconds, CancellationToken token = {});
FrameWait UnscaledDelay(double seconds, CancellationToken token = {});
// The condition is tested at once, then every frame.
Task<> WaitUntil(std::function<bool()> condition, CancellationToken token = {});

}  // namespace Engine
