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
  // A new finger takes the focus from one that is still down only over something that can be touched.
  bool _cancelTouchIfNextInteractable = false;

  const Touch* MostRecentTouch() const { return GetTouchByFingerId(_mostRecentTouchFingerId); }
  const Touch* GetTouchByFingerId(int fingerId) const;
  bool IsTouchOnRaycast(const Touch& touch) const { return !HitsAt(touch).empty(); }

  // Before any pointer event of a frame with touches.
  void ProcessTouches();

 protected:
  virtual bool TakesFocus(const Touch& touch) const;
  bool IsFocusFree() const;  // its finger is gone
  std::vector<RaycastHit> HitsAt(const Touch& touch) const;

 private:
  void TouchCancel(const Touch& touch);  // which takes the focus

  int _mostRecentTouchFingerId = -1;
};

// Fingers that come down on certain shapes, such as the page, don't take the focus from another one.
class RecentTouchWithExceptions : public RecentTouchOnlyInput {
 public:
  void UpdateExceptionList(std::vector<Ref<Collider>> collider2Ds) {
    _exceptionColliders = std::move(collider2Ds);
  }
  bool IsTouchOnException(const Touch& touch) const;

 protected:
  bool TakesFocus(const Touch& touch) const override;

 private:
  std::vector<Ref<Collider>> _exceptionColliders;
};

}  // namespace App::SingleTouch
