#pragma once
#include <string>

#include "Input/InputModule.h"

namespace Engine {

// Every finger, or else the mouse, becomes a pointer; keys become events for the selected object.
// Each frame:
// 1. The selected object gets its update.
// 2. Touches are processed; when there are none, the mouse, or only its wheel where it is a finger.
// 3. Unless the selected object used its update, keys become moves, submits and cancels.
class StandardInputModule : public InputModule {
 public:
  std::string horizontalAxis = "Horizontal";
  std::string verticalAxis = "Vertical";
  std::string submitButton = "Submit";
  std::string cancelButton = "Cancel";
  float inputActionsPerSecond = 10;
  float repeatDelay = 0.5f;
  bool isForcedActive = false;

  void UpdateModule() override;
  bool ShouldActivateModule() override;
  void ActivateModule() override;
  void Process() override;

 protected:
  virtual bool ProcessTouches();  // false: there was none
  void ProcessTouch(const Touch& touch);
  virtual void ProcessMouse();
  void ProcessMouseButton(const MousePointer& pointer);

  bool SendUpdateToSelected();  // whether it was used, like the next ones
  bool SendMoveToSelected();
  bool SendSubmitToSelected();

 private:
  void ProcessWheel();
  Vec2 RawMove();

  Vec2 lastMousePosition_, mousePosition_;
  Vec2 lastMove_;
  double lastMoveTime_ = 0;
  int movesInARow_ = 0;
};

}  // namespace Engine
