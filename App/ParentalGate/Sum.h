#pragma once
#include "Core/Random.h"

namespace App::ParentalGate {

// Two numbers to be added without a carry; the answer always has two digits.
struct Sum {
  int left = 0, right = 0;

  int Answer() const { return left + right; }
  // A full number and a digit, or else a number and a full one.
  static Sum Make(Engine::Random& random, bool isDifficult);
};

}  // namespace App::ParentalGate
