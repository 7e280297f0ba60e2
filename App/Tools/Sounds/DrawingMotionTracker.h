#pragma once
#include "Core/Maths.h"
#include "Injection/Roles.h"

namespace App::Tools {

// How fast the finger moves over the glass, whatever the screen's density.
class DrawingMotionTracker : public Engine::ITickable {
 public:
  static constexpr float FallbackDpi = 160;
  static constexpr float MaxExpectedPhysicalSpeed = 5;  // inches a second

  float Speed() const { return _speed; }  // 0 to 1, which is the fastest

  void Tick() override;
  void Reset();

 private:
  float SpeedTo(Engine::Vec2 position) const;

  Engine::Vec2 _lastPosition;  // 0: none yet
  float _speed = 0;
};

}  // namespace App::Tools
