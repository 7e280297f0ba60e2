#pragma once
#include "Input/Input.h"

namespace Engine {

// A finger moved by a program instead of a child: what it does arrives with the next frame.
class ScriptedFinger {
 public:
  explicit ScriptedFinger(int id = 0) : id_(id) {}

  Vec2 Position() const { return position_; }
  bool IsDown() const { return isDown_; }
  void Press(Vec2 position) {
    Input::Current().FingerDown(id_, position_ = position);
    isDown_ = true;
  }
  void MoveTo(Vec2 position) { Input::Current().FingerMoved(id_, position_ = position); }
  void Lift() {
    Input::Current().FingerUp(id_, position_);
    isDown_ = false;
  }
  void Tap(Vec2 position) {  // takes two frames
    Press(position);
    Lift();
  }

 private:
  int id_;
  Vec2 position_;
  bool isDown_ = false;
};

}  // namespace Engine
