#pragma once

#include <string>
#include <vector>

struct Place {
  double x = 0, y = 0;
};

// With std::hypot, which rounds differently from one machine to the next, the same dots wouldn't be chosen
// everywhere.
double Distance(const Place& a, const Place& b);

// The outer edge of the pixels, clockwise, as a closed line without its steps, a point every few pixels. The
// pixels must hang together.
std::vector<Place> TraceContour(const std::vector<int>& pixels, int width);

// A smooth closed line through as few points as keep its form: "M…C…Z".
std::string PathOf(const std::vector<Place>& contour);

// Where a closed line turns sharply: indexes of its points.
std::vector<std::size_t> CornersOf(const std::vector<Place>& contour);
