#pragma once
#include "App/SingleTouch/RecentTouchOnlyInput.h"
#include "Physics/Collider.h"
#include "Workshop/Bench.h"

namespace Workshop {

// Leaves given shapes out: a finger that comes down on one of them never takes the focus by itself.
class RecentTouchWithExceptions : public App::SingleTouch::RecentTouchOnlyInput {
 public:
  void UpdateExceptionList(std::vector<Ref<Collider>> colliders) {
    _exceptionColliders = std::move(colliders);
  }
  bool IsTouchOnException(const Touch& touch) const;
  void ProcessTouches() override;

 private:
  std::vector<Ref<Collider>> _exceptionColliders;
};

void BuildShapesLeftOut(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
