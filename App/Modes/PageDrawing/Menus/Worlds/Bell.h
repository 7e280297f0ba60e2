#pragma once
#include "UI/UI.h"

namespace App::PageDrawing {

using namespace Engine;

// Swings, and sends out its sound as arcs to both sides.
class Bell : public Component {
 public:
  Required<UI::Image> _arcRight1{*this, "_arcRight1"}, _arcRight2{*this, "_arcRight2"};
  Required<UI::Image> _arcLeft1{*this, "_arcLeft1"}, _arcLeft2{*this, "_arcLeft2"};
  float _rotationValue = 10;  // degrees

  void CommonAnimationBell();
  Task<> RoutineCommonAnimationBell(double delay);
  void AnimationBell();
  void AnimateAllArcs();

 private:
  Tween _swing, _arcs;
};

// Hangs from the top of the screen and rings when it is tapped.
Bell& AddBell(UI::Parent screen);

}  // namespace App::PageDrawing
