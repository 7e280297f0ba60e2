// 200 cards of the interface at 1280x720, all of them moving: how much of a frame's time at 60 a second?
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <vector>

#include "Async/FrameLoop.h"
#include "Benchmarks/SmallestCase.h"
#include "Graphics/FrameRenderer.h"
#include "Graphics/Screen.h"
#include "Graphics/Window.h"
#include "Input/EventSystem.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

using namespace Engine;

namespace {

constexpr int Cards = 200, Columns = 20;
const int Frames = Repeated(200);

UI::Button& AddCard(UI::Canvas& canvas, int index) {
  UI::Button& card = UI::AddButton(canvas, "Card", "UI/CardFrame").Size(96, 96);
  UI::AddImage(card, "Picture", "UI/Star").Size(60, 60);
  UI::AddImage(card, "Badge", "UI/BadgeNew").Dock(UI::TopRight).Size(30, 30);
  UI::AddText(card, "Number", std::to_string(index)).Stretch(8).FontSize(28).Color(Color::Hex(0x2E3445));
  return card;
}

Vec2 PlaceOf(int index) {
  return Vec2{float(index % Columns), float(index / Columns)} * 102 - Vec2{51.0f * (Columns - 1), 459};
}

double MedianFrame(const std::vector<UI::Button*>& cards, bool areMoving) {
  std::vector<double> times;
  for (int frame = 0; frame < Frames; ++frame) {
    const auto start = std::chrono::steady_clock::now();
    for (std::size_t i = 0; areMoving && i < cards.size(); ++i) {
      const float swing = std::sin(float(frame) / 9 + float(i));
      cards[i]->At(PlaceOf(int(i)) + Vec2{0, 4 * swing}).Scale(0.95f + 0.05f * swing).Turn(2 * swing);
    }
    FrameLoop::Current().Step(1.0 / 60);
    FrameRenderer::Current().Target().GetTexture()->Read(0, 0, 1, 1);  // waits for the last pixel
    times.push_back(
        std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
  }
  std::ranges::sort(times);
  return times[times.size() / 2];
}

void Print(const char* name, double milliseconds) {
  std::printf("%-28s %6.2f ms a frame, %5.2f of the time at 60 frames a second\n", name, milliseconds,
              milliseconds * 60 / 1000);
}

}  // namespace

int main() {
  const Run run;
  WindowSettings::Current().headless = true;
  Screen::Current().Set(1280, 720);
  SceneObject& scene = Scenes::Current().Persistent();
  scene.AddChild("Events").AddComponent<EventSystem>();
  UI::Canvas& canvas = UI::AddCanvas(scene, "Canvas");
  std::vector<UI::Button*> cards;
  for (int i = 0; i < Cards; ++i) cards.push_back(&AddCard(canvas, i).At(PlaceOf(i)));
  Print("200 cards moving", MedianFrame(cards, true));
  Print("200 cards at rest", MedianFrame(cards, false));
}
