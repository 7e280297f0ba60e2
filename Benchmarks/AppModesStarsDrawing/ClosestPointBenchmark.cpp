// How long does it take to find what a finger is near to?
#include <chrono>
#include <cstdio>

#include "App/Modes/StarsDrawing/Game/Lines/ErasableLine.h"
#include "Benchmarks/SmallestCase.h"

using namespace App::StarsDrawing;

namespace {

std::vector<Vec2> Circle(int points, float radius) {
  std::vector<Vec2> circle;
  for (int i = 0; i < points; ++i)
    circle.push_back(
        Vec2{std::cos(float(i) / float(points) * 2 * Pi), std::sin(float(i) / float(points) * 2 * Pi)} *
        radius);
  return circle;
}

void Measure(int points, int positions) {
  const int Rounds = Repeated(1000);
  const auto line = Circle(points, 4), ways = Circle(positions, 3);
  std::vector<ClosestPoint> closest;
  const auto start = std::chrono::steady_clock::now();
  for (int round = 0; round < Rounds; ++round) FindClosestPointIndexes(line, ways, closest);
  const double seconds = std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
  std::printf("%4d places of a finger, %4d points of a line: %7.1f us\n", positions, points,
              seconds * 1e6 / Rounds);
}

}  // namespace

void MeasureManyStars();

int main() {
  Measure(300, 20);   // a finger in a hurry
  Measure(300, 400);  // all over the screen of a phone, within one frame
  if (!IsSmallestCase()) MeasureManyStars();
}
