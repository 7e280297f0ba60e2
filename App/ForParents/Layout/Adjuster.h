#pragma once
#include "Async/Task.h"
#include "UI/UI.h"

namespace App::ForParents {

// Base of what lays out its part of a screen anew whenever that gets another size: after the frame's layout,
// and before the frame is seen.
class Adjuster : public Engine::Component {
 public:
  static bool IsTablet();
  static bool IsHorizontal();
  static bool IsVertical() { return !IsHorizontal(); }
  static bool IsHorizontalPhone() { return IsHorizontal() && !IsTablet(); }

  virtual void UpdateLayout() {}

  void OnCreated() override;
  void OnEnabled() override { Adjust().Forget(); }

 private:
  Engine::Task<> Adjust();

  bool _isWaiting = false;
};

}  // namespace App::ForParents
