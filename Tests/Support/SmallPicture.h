#pragma once
#include "Storage/Image.h"

namespace Play {

// Makes a frame small, to be stored and compared with later ones. Each of its pixels is the mean of those
// that it covers, so that what graphics drivers draw differently hardly shows.
Engine::Image SmallPicture(const Engine::Image& frame);
// The largest difference between two values, at most 255. It is 255 when the pictures' sizes differ.
int Difference(const Engine::Image& a, const Engine::Image& b);
Engine::Image SideBySide(const Engine::Image& left, const Engine::Image& right);

}  // namespace Play
