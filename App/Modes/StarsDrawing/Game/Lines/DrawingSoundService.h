#pragma once
#include "App/Modes/StarsDrawing/Game/Lines/LinesService.h"
#include "Audio/SoundEvent.h"

namespace App::StarsDrawing {

// Plays a sound while fingers erase the line.
class DrawingSoundService : public Component {
 public:
  Required<LinesService> lines{*this, "lines"};

  void OnCreated() override;
  void OnUpdate() override;
  void OnDestroyed() override { _sound.Stop(); }

 private:
  static constexpr double DelayForStopSound = 0.2;  // seconds

  SoundEvent _sound{"Sounds/ToolStars"};
};

}  // namespace App::StarsDrawing
