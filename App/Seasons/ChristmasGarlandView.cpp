#include "App/Seasons/ChristmasGarlandView.h"

#include "Async/Waits.h"

namespace App::Seasons {
namespace {

constexpr int Cables = 5;
constexpr float CableLength = 512;

// From the upper left corner of a cable's picture, along its two arcs.
constexpr Vec2 LampPlaces[]{{58, -32}, {128, -56}, {198, -32}, {314, -32}, {384, -56}, {454, -32}};

GarlandPixelView AddLamp(SceneObject& cable, int number, Vec2 place) {
  static const char* const colors[]{"Coral", "Sun", "Sky", "Leaf", "Grape"};
  const std::string sprite = std::string("Menus/GarlandLamp") + colors[number % 5];
  const auto add = [&](const char* state) -> SceneObject& {
    UI::Image& image = UI::AddImage(cable, std::string("Lamp") + state, sprite + state);
    return image.Anchor(UI::TopLeft).Pivot({0.5f, 0.86f}).At(place).Scale(0.7f).Untouchable().Object();
  };
  return {add("Off"), add("On")};
}

}  // namespace

void GarlandPixelView::Light(bool isOn) const {
  enabledImage->SetActive(isOn);
  disabledImage->SetActive(!isOn);
}

void ChristmasGarlandView::StartAnimation() {
  container->SetActive(true);
  _animationTokenSource.Cancel();
  _animationTokenSource = CancellationSource({Lifetime()});
  Blink(_animationTokenSource.Token()).Forget();
}

Task<> ChristmasGarlandView::Blink(CancellationToken token) {
  for (bool phase = true;; phase = !phase) {
    for (std::size_t i = 0; i < pixels.size(); ++i) pixels[i].Light((i % 2 == 1) == phase);
    co_await Delay(SwitchDelay, token);
  }
}

ChristmasGarlandView& AddGarland(UI::Parent parent) {
  SceneObject& container = UI::AddObject(parent, "Garland");
  UI::RectOf(container).Anchor(UI::Top).Pivot(UI::Top).Size({Cables * CableLength, 96}).At({0, 6});
  auto& garland = parent.object.AddComponent<ChristmasGarlandView>();
  parent.object.AddComponent<ThematicGarland>().garland = garland;
  garland.container = container;
  for (int i = 0; i < Cables; ++i) {
    UI::Image& cable = UI::AddImage(container, "Cable", "Menus/GarlandCable").Untouchable();
    cable.Dock(UI::TopLeft).At(float(i) * CableLength, 0);
    for (const Vec2 place : LampPlaces)
      garland.pixels.push_back(AddLamp(cable.Object(), int(garland.pixels.size()), place));
  }
  container.SetActive(false);
  return garland;
}

}  // namespace App::Seasons
