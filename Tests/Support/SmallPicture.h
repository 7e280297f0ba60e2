#pragma once
#include "Storage/Image.h"

namespace Play {

// What is left of a frame to compare others with. Each of its pixels is the mean of those that it covers, so
// that what graphics drivers draw differently hardly shows.
Engine::Image SmallPicture(const Engine::Image& frame);
// The largest between two values, of 255; 255 when their sizes differ.
int Difference(const Engine::Image& a, const Engine::Image& b);
Engine::Image SideBySide(const Engine::Image& left, const Engine::Image& right);

}  // namespace Play
