#pragma once
#include "Toolkit/Singletons/SceneSingleton.h"
#include "UI/Canvas.h"

namespace App::ParentalGate {

enum class GateOrientation { Vertical, Horizontal };

// The gate before all that is for parents: a small sum. Kept across scenes.
class ParentalGateMath : public Toolkit::SceneSingleton<ParentalGateMath> {
 public:
  Engine::Required<Engine::UI::Canvas> canvas{*this, "canvas"};

  void SetUpCanvasScale(GateOrientation orientation);
};

}  // namespace App::ParentalGate
