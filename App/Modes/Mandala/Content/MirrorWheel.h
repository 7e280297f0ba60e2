#pragma once
#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "UI/UI.h"

namespace App::Mandala {

// The sign of a mode: a flower with as many petals as a stroke has copies.
class MirrorWheel : public UI::Element<MirrorWheel> {
 public:
  void Show(MandalaMode mode);
};

MirrorWheel& AddMirrorWheel(UI::Parent parent, float size);

}  // namespace App::Mandala
