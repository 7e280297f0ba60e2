#pragma once
#include "UI/UI.h"

namespace App::ForParents {

// A circle that turns while a screen waits for its content, ten seconds at most.
class Preloader : public Engine::Component {
 public:
  Engine::Required<Engine::UI::Image> backdrop{*this, "backdrop"}, circle{*this, "circle"};
  float secondsPerTurn = 1;

  void Show();
  void Hide();
};

}  // namespace App::ForParents
