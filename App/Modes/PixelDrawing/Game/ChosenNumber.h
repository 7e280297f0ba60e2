#pragma once

namespace App::PixelDrawing {

// The number that the child paints with; -1 until one is chosen.
struct ChosenNumber {
  int number = -1;
};

}  // namespace App::PixelDrawing
