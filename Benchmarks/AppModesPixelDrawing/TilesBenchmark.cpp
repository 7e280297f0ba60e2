// A picture of 64x64 pixels: how long until its board can be seen, and does it keep 60 frames a second while
// all tiles move?
#include <algorithm>
#include <chrono>
#include <cstdio>

#include "App/Modes/PixelDrawing/Game/Board/BoardGenerator.h"
#include "App/PaintingScreen/Page.h"
#include "Async/FrameLoop.h"
#include "Core/Time.h"
#include "Graphics/FrameRenderer.h"
#include "Graphics/Screen.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"

using namespace Engine;
using namespace App::PixelDrawing;

namespace {

constexpr int Side = 64, Colors = 12, Frames = 200;
constexpr double FrameBudget = 1000.0 / 60;

using Clock = std::chrono::steady_clock;
double MillisecondsSince(Clock::time_point start) {
  return std::chrono::duration<double, std::milli>(Clock::now() - start).count();
}

// Without white, so that there is as much to draw as can be.
Shared<Sprite> MakePicture() {
  Image picture(Side, Side);
  for (int y = 0; y < Side; ++y)
    for (int x = 0; x < Side; ++x) {
      const std::uint8_t shade = std::uint8_t(20 * ((x / 4 + y / 4) % Colors));
      const std::uint8_t pixel[] = {shade, 90, std::uint8_t(240 - shade), 255};
      std::ranges::copy(pixel, picture.Row(y) + 4 * x);
    }
  return MakeShared<Sprite>(MakeShared<Texture>(picture));
}

void Draw() {
  FrameLoop::Current().Step(1.0 / 60);
  FrameRenderer::Current().Target().GetTexture()->Read(0, 0, 1, 1);  // waits for the last pixel
}

void Measure(const char* name, const std::function<void()>& act) {
  std::vector<double> times;
  for (int frame = 0; frame < Frames; ++frame) {
    const auto start = Clock::now();
    act();
    Draw();
    times.push_back(MillisecondsSince(start));
  }
  std::ranges::sort(times);
  const double median = times[times.size() / 2];
  std::printf("  %-28s %5.2f ms a frame, %4.2f of the time at 60 frames a second, the slowest %5.2f ms\n",
              name, median, median / FrameBudget, times.back());
}

void MeasureOn(int width, int height) {
  std::printf("%d x %d\n", width, height);
  const Run run;
  WindowSettings::Current().headless = true;
  Screen::Current().Set(width, height);
  PixelArtRuntimeData* data = nullptr;
  Ref<BoardGenerator> board;
  Scenes::Current().Persistent().AddChild("Game", [&](SceneObject& game) {
    game.AddScope([](Scope::Builder& builder) {
      builder.Register<PixelArtRuntimeData>();
      builder.Register<PixelDrawingPaletteData>();
      builder.Register<PixelDrawingGamemeplayAnimationConfig>();
    });
    board = AddBoard(game);
  });
  Draw();
  const Shared<Sprite> picture = MakePicture();
  const auto start = Clock::now();
  board->Open(*picture, {});
  data = &board->Data();
  data->Restore();
  Draw();
  std::printf("  %-28s %5.1f ms of 500\n", "opened", MillisecondsSince(start));

  const PixelDrawingGamemeplayAnimationConfig config;
  const auto all = [&](auto act) {
    for (Tile& tile : data->Tiles) act(tile);
  };
  all([](Tile& tile) { tile.PlayIconAnimation(Time::Now(), 0.1f); });
  Measure("signs at rest", [] {});
  all([&](Tile& tile) { tile.EnableBacklight(Time::Now(), 0.4f); });
  Measure("all tremble for help", [&] {
    if (Time::Current().frame % 60 == 0)
      all([&](Tile& tile) { tile.PlayHelpHighlight(Time::Now(), config); });
  });
  all([](Tile& tile) { tile.IsPainted = true, tile.PlayPaintAnimation(Time::Now(), 0.25f); });
  Measure("painted, all bounce", [&] {
    if (Time::Current().frame % 30 == 0)
      all([&](Tile& tile) { tile.PlayWaveEffect(Time::Now(), config.Wave); });
  });
}

}  // namespace

int main() {
  MeasureOn(1280, 800);
  MeasureOn(2400, 1080);
}
