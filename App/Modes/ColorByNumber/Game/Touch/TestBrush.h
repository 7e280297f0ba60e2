#pragma once
#include "Painting/HitScreen.h"
#include "Painting/Painter.h"

namespace App::ColorByNumber {

using namespace Engine;

// The finger's strokes over the whole picture. Claimed fields show them until they are filled.
class TestBrush : public Component {
 public:
  Required<HitScreen> finger{*this, "finger"};

  void EnableBrush() { finger->SetEnabled(true); }
  void DisableBrush() { finger->SetEnabled(false); }
};

TestBrush& AddBrush(SceneObject& game);

}  // namespace App::ColorByNumber
