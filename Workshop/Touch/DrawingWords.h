#pragma once
#include "Workshop/Bench.h"
#include "Workshop/Touch/DrawingStateProvider.h"

namespace Workshop {

// Says what a provider tells of the finger.
template <class Provider>
class DrawingWords : public Component {
 public:
  Provider provider;

  void CountTap() { ++_taps; }
  void OnCreated() override { provider.Initialize(); }
  void OnUpdate() override {
    provider.Tick();
    Object().template Get<UI::Label>().Say(
        (provider.IsUserDrawing() ? "A finger paints, taps: " : "It rests, taps: ") + std::to_string(_taps));
  }

 private:
  int _taps = 0;
};

template <class Provider>
DrawingWords<Provider>& AddDrawingWords(UI::Canvas& canvas) {
  UI::Label& text = UI::AddText(canvas, "Drawing").Dock(UI::BottomRight).At(-260, 30).Size(420, 70);
  return text.FitFont(34).Color(Ink).Untouchable().Object().AddComponent<DrawingWords<Provider>>();
}

}  // namespace Workshop
