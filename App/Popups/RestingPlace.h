#pragma once
#include "Core/Time.h"
#include "UI/UI.h"

namespace App::Popups {

using namespace Engine;

// Impatient taps on an answer go on when its question has gone, and would paint what lies behind it. So its
// place rests until no tap came for a moment, or a finger sweeps over it: that one means to paint. Beside it
// the child paints at once.
class RestingPlace : public Component {
 public:
  void OnUpdate() override;

 private:
  double _tappedAt = Time::Now();
};

// Below all else on the canvas, and gone by itself.
void LetRest(SceneObject& canvas, const Rect& worldBounds);

}  // namespace App::Popups
