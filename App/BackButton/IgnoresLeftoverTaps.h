#pragma once
#include <vector>

#include "Input/Touch.h"
#include "UI/CanvasGroup.h"

namespace App::BackButton {

using namespace Engine;

// On a button that leads back. Impatient taps on the one of the last screen go on when that is long gone, and
// would lead further and further back. So it rests for a moment from when touches get through to it. Where
// fingers were before it could hear them, it works once its place was left alone for as long.
class IgnoresLeftoverTaps : public Component {
 public:
  static constexpr double Moment = 0.5;  // seconds

  // Whether the object reaches there, whatever lies over it.
  static bool IsAt(const SceneObject& object, Vec2 screenPosition);

  void OnCreated() override;
  void OnUpdate() override;

 private:
  struct Unheard {
    Vec2 place;
    double time = 0;
  };
  bool IsReached() const;
  bool IsOnTop(Vec2 screenPosition) const;
  bool Hears(const Touch& touch) const;

  Ref<UI::CanvasGroup> _group;
  bool _isUp = false;
  double _upSince = 0;
  std::vector<Unheard> _unheard;  // in the last moment
};

}  // namespace App::BackButton
