#pragma once
#include "App/Modes/StarsDrawing/Game/Character/CharacterPartsView.h"
#include "App/Modes/StarsDrawing/Game/StarFingers.h"

namespace App::StarsDrawing {

// The character's eyes follow the finger until the picture is finished.
class EyesWatchService : public Component {
 public:
  static constexpr float MaxEyesDistance = 2.5f;  // units to the finger, from where they look no further
  static constexpr float MaxEyesOffsetDistance = 0.05f;  // units that they move

  Required<CharacterPartsView> character{*this, "character"};
  Required<StarFingers> input{*this, "input"};

  void WatchForCursor(Vec2 cursorPosition);  // on the screen
  void Final();

  void OnCreated() override { input->onMove.Add(*this, &EyesWatchService::WatchForCursor); }

 private:
  void MoveEyes(Vec2 offset);
};

}  // namespace App::StarsDrawing
