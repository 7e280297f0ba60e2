#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "Core/Tracked.h"

namespace Engine {

namespace Detail {
struct TweenState;
}

// Plays the run's tweens, the oldest first.
class Tweens : public Tracked {
 public:
  Tweens();
  ~Tweens() override;  // ends all waits as cancelled
  static Tweens& Current();

  void Add(std::shared_ptr<Detail::TweenState> tween) { playing_.push_back(std::move(tween)); }
  void ForEachOf(const Tracked& target, const std::function<void(Detail::TweenState&)>& visit);

 private:
  void Play();
  static void Step(Detail::TweenState& tween);

  std::vector<std::shared_ptr<Detail::TweenState>> playing_;
};

}  // namespace Engine
