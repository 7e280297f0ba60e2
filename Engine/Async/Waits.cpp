#include "Async/Waits.h"

#include "Core/Time.h"

namespace Engine {

void FrameWait::await_suspend(std::coroutine_handle<> flow) {
  wait_.flow = flow;
  wait_.madeInFrame = Time::Current().frame;
  FrameLoop::Current().Add(phase_, wait_);
}

FrameWait At(Phase phase, CancellationToken token) { return {phase, std::move(token)}; }
FrameWait NextFrame(CancellationToken token) { return {Phase::Update, std::move(token)}; }
FrameWait NextFixedStep(CancellationToken token) { return {Phase::FixedStep, std::move(token)}; }

FrameWait Delay(double seconds, CancellationToken token) {
  return {Phase::Update, std::move(token), Time::Now() + seconds};
}

FrameWait UnscaledDelay(double seconds, CancellationToken token) {
  return {Phase::Update, std::move(token), Time::Current().unscaledNow + seconds, true};
}

Task<> WaitUntil(std::function<bool()> condition, CancellationToken token) {
  while (!condition()) co_await NextFrame(token);
}

}  // namespace Engine
