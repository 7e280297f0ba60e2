#pragma once
#include <vector>

#include "Core/Event.h"
#include "Input/EventSystem.h"
#include "Input/InputSource.h"
#include "Physics/Collider.h"

namespace App::SingleTouch {

using namespace Engine;

// Decides which of several fingers the interface follows: the one that came down last.
class RecentTouchOnlyInput : public InputSource {
 public:
  Event<const Touch&> OnTouchCancel;  // it lost the focus
  // A new finger takes the focus only over something that can be touched.
  bool _cancelTouchIfNextInteractable = false;

  const Touch* MostRecentTouch() const { return GetTouchByFingerId(_mostRecentTouchFingerId); }
  const Touch* GetTouchByFingerId(int fingerId) const;
  bool IsTouchOnRaycast(const Touch& touch) const;

  // Before any pointer event of a frame with touches.
  virtual void ProcessTouches();

 protected:
  void TouchCancel(const Touch& touch);  // which takes the focus

 private:
  int _mostRecentTouchFingerId = -1;
};

// Fingers that come down on certain shapes leave the focus where it is.
class RecentTouchWithExceptions : public RecentTouchOnlyInput {
 public:
  void UpdateExceptionList(std::vector<Ref<Collider>> collider2Ds) {
    _exceptionColliders = std::move(collider2Ds);
  }
  bool IsTouchOnException(const Touch& touch) const;
  void ProcessTouches() override;

 private:
  std::vector<Ref<Collider>> _exceptionColliders;
};

}  // namespace App::SingleTouch
