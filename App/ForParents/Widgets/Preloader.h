#pragma once
#include "UI/UI.h"

namespace App::ForParents {

// Something turns while a screen waits for what it shows, ten seconds at most.
class Preloader : public Engine::Component {
 public:
  Engine::Required<Engine::UI::Image> backdrop{*this, "backdrop"}, circle{*this, "circle"};
  float secondsPerTurn = 1;

  void Show();
  void Hide();
};

}  // namespace App::ForParents
