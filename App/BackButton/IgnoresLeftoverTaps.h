#pragma once
#include <vector>

#include "Input/Touch.h"
#include "UI/CanvasGroup.h"

namespace App::BackButton {

using namespace Engine;

// On a button that leads back. Impatient taps on the one of the last screen go on when that is long gone, and
// would lead further and further back. So where fingers were before this button could hear them, it works
// once its place was left alone for a moment.
class IgnoresLeftoverTaps : public Component {
 public:
  static constexpr double Moment = 0.5;  // seconds

  void OnCreated() override;
  void OnUpdate() override;

 private:
  struct Unheard {
    Vec2 place;
    double time = 0;
  };
  bool IsHere(Vec2 screenPosition) const;
  bool Hears(const Touch& touch) const;

  Ref<UI::CanvasGroup> _group;
  std::vector<Unheard> _unheard;  // in the last moment
};

}  // namespace App::BackButton
