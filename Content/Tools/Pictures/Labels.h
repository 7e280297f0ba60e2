#pragma once

#include <filesystem>
#include <vector>

#include "Pictures/PictureSource.h"

// For each pixel of a picture a number that tells what lies there.
struct Labels {
  int width = 0, height = 0;
  std::vector<int> numbers;

  // The pixels that hang together with one and have its number. They get the number -1.
  std::vector<int> TakePiece(int pixel);
  // Roughly how far each pixel with a number from 0 is from another number, in thirds of a pixel.
  std::vector<int> Depths() const;
};

// The topmost shape everywhere: its place in the picture's parts, from 1; 0 where there is none. Its line of
// that width belongs to it.
Labels DrawLabels(const PictureSource& picture, double line = 0);
