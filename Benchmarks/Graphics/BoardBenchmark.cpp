// A board of 64x64 cells with five sprites each at 1280x720, a few of them moving: how much of a frame's time
// at 60 a second does it take?
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <vector>

#include "Async/FrameLoop.h"
#include "Benchmarks/SmallestCase.h"
#include "Graphics/Camera.h"
#include "Graphics/FrameRenderer.h"
#include "Graphics/Screen.h"
#include "Graphics/SpriteRenderer.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"

using namespace Engine;

namespace {

constexpr int Side = 64, SpritesPerCell = 5;
const int Frames = Repeated(200);
constexpr float CellSize = 0.1f;
constexpr double FrameBudget = 1000.0 / 60;

using Clock = std::chrono::steady_clock;
double MillisecondsSince(Clock::time_point start) {
  return std::chrono::duration<double, std::milli>(Clock::now() - start).count();
}

void BuildCell(SceneObject& cell, int x, int y, const std::vector<Shared<Sprite>>& sprites) {
  cell.Place().SetLocalPosition(Vec2{float(x) - Side / 2 + 0.5f, float(y) - Side / 2 + 0.5f} * CellSize);
  for (int i = 0; i < SpritesPerCell; ++i)
    cell.AddChild("Part", [&](SceneObject& part) {
      auto& renderer = part.AddComponent<SpriteRenderer>();
      renderer.SetSprite(sprites[std::size_t(i)]);
      renderer.SetSortingOrder(i);
      renderer.SetColor({float(x) / Side, float(y) / Side, 0.5f, 0.5f});
    });
}

void BuildBoard(SceneObject& board) {
  const auto atlas = MakeShared<Texture>(Image(64, 64));
  std::vector<Shared<Sprite>> sprites;
  for (int i = 0; i < SpritesPerCell; ++i)
    sprites.push_back(MakeShared<Sprite>(atlas, Rect{float(i) * 10, 0, 10, 10}));
  for (int x = 0; x < Side; ++x)
    for (int y = 0; y < Side; ++y)
      board.AddChild("Cell", [&](SceneObject& cell) { BuildCell(cell, x, y, sprites); });
}

void Measure(const char* name, SceneObject& board, int movingCells) {
  std::vector<double> times;
  for (int frame = 0; frame < Frames; ++frame) {
    for (int i = 0; i < movingCells; ++i)
      board.Children()[std::size_t(i)]->Place().SetLocalRotation(float(frame));
    const auto start = Clock::now();
    FrameLoop::Current().Step(1.0 / 60);
    FrameRenderer::Current().Target().GetTexture()->Read(0, 0, 1, 1);  // waits for the last pixel
    times.push_back(MillisecondsSince(start));
  }
  std::ranges::sort(times);
  const double median = times[times.size() / 2];
  std::printf("%-28s %6.2f ms a frame, %5.2f of the time at 60 frames a second\n", name, median,
              median / FrameBudget);
}

}  // namespace

int main() {
  const auto start = Clock::now();
  const Run run;
  WindowSettings::Current().headless = true;
  Screen::Current().Set(1280, 720);
  SceneObject& scene = Scenes::Current().Persistent();
  scene.AddChild("Camera", [](SceneObject& object) { object.AddComponent<Camera>().size = 3.6f; });
  FrameLoop::Current().Step(1.0 / 60);
  std::printf("%-28s %6.2f ms after the start, %5.2f of 400 ms\n", "first frame of an empty scene",
              MillisecondsSince(start), MillisecondsSince(start) / 400);
  SceneObject& board = scene.AddChild("Board", BuildBoard);
  Measure("board at rest", board, 0);
  Measure("board, 100 cells moving", board, 100);
  Measure("board, all cells moving", board, Side * Side);
}
