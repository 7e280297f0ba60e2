#pragma once
#include <vector>

#include "Core/Maths.h"

// The same dabs by libmypaint, as a measure of speed and of how a stroke should look.
struct Reference {
  static bool IsThere();
  // Milliseconds for one stroke; the picture as 8-bit colours with straight alpha, rows as they were given.
  static double Paint(const std::vector<Engine::Vec2>& dabs, float radius, Engine::Color color, int width,
                      int height, std::vector<unsigned char>* picture);
};
