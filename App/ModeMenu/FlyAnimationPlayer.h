#pragma once
#include <vector>

#include "UI/UI.h"

namespace App::ModeMenu {

using namespace Engine;

struct FlyPath {
  std::vector<Ref<SceneObject>> waypoints;
};

// Lets something fly across the screen, now along one way, now along another.
class FlyAnimationPlayer : public Component {
 public:
  std::vector<FlyPath> paths;
  Required<SceneObject> fly{*this, "fly"};
  float duration = 5;
  bool looksAhead = true;  // turns along its way

  static constexpr double DelayBetweenFlights = 2;

  void OnStart() override { FlyForever().Forget(); }

 private:
  Task<> FlyForever();
  Task<> Fly(const FlyPath& path);
};

// Pip rises at the sides of the screen; the paper plane crosses it.
void AddBalloon(UI::Parent parent);
void AddPaperPlane(UI::Parent parent);

}  // namespace App::ModeMenu
