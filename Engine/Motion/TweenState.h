#pragma once
#include <vector>

#include "Motion/Tween.h"

namespace Engine::Detail {

struct TweenState {
  enum class Status { Playing, Finished, Killed, TargetGone };

  std::shared_ptr<Tracked::Life> target;
  std::function<void(float share, int round)> apply;
  std::function<void(double time)> seek;  // a sequence has this instead of apply
  std::function<void()> onComplete, onUpdate;
  EaseFunction ease = Ease::OutQuad;
  double duration = 0, delay = 0, time = 0;
  int loops = 1;
  Loop loopKind = Loop::Restart;
  bool inSequence = false;
  std::shared_ptr<void> track;  // of a sequence
  int shownRound = 0;           // of a sequence
  std::uint64_t madeInFrame = 0;
  Status status = Status::Playing;
  CompletionSource<> end;

  double Length() const { return delay + duration * loops; }
  bool IsEndless() const { return loops < 0; }
  bool IsAlive() const { return status == Status::Playing; }
  void MoveTo(double now);  // shows the tween as it is that many seconds after its start, delay included
  void SeekIn(int round, double position);
  void Finish(Status how);
  void Complete();
};

}  // namespace Engine::Detail
