#pragma once
#include "UI/UI.h"

namespace App::Characters {

using namespace Engine;

// Swings, and sends out its sound as arcs to both sides.
class Bell : public Component {
 public:
  Required<UI::Image> arcRight1{*this, "arcRight1"}, arcRight2{*this, "arcRight2"};
  Required<UI::Image> arcLeft1{*this, "arcLeft1"}, arcLeft2{*this, "arcLeft2"};
  float rotationValue = 10;  // degrees

  void CommonAnimationBell();
  Task<> RoutineCommonAnimationBell(double delay);
  void AnimationBell();
  void AnimateAllArcs();

 private:
  Tween _swing, _arcs;
};

// Hangs from the top of the screen and rings when it is tapped.
Bell& AddBell(UI::Parent screen);

}  // namespace App::Characters
