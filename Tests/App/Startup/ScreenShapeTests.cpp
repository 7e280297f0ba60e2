#include <gtest/gtest.h>

#include "Graphics/Screen.h"
#include "Support/Player.h"
#include "Support/VisibleObjects.h"

namespace App {
namespace {

using Names = std::vector<std::string>;
using Places = std::map<std::string, Engine::Rect>;

constexpr std::pair Usual{1280, 800}, Narrow{1024, 768}, Long{1920, 800};

Places PlacesToTouch() {
  Places places;
  for (const Play::VisibleObject& object : Play::VisibleObjects())
    if (object.isTouchable) places.emplace(object.path, object.place);
  return places;
}

std::unique_ptr<Play::Player> Open(std::pair<int, int> size, const Names& taps) {
  const Play::Settings settings{
      .width = size.first, .height = size.second, .app = {.firstScene = "ModeMenu"}};
  auto player = std::make_unique<Play::Player>(settings);
  player->WaitForObject("ModeCard_Coloring", 10);
  player->Wait(1);
  for (const std::string& name : taps) {
    player->WaitForObject(name, 20);
    player->Wait(1.5);
    player->Tap(name);
  }
  player->Wait(2);
  return player;
}

Places PlacesOn(std::pair<int, int> size, const Names& taps) {
  const auto player = Open(size, taps);
  return PlacesToTouch();
}

void ExpectSame(const Places& now, const Places& wanted, const std::string& when) {
  constexpr float Pixels = 2;
  for (const auto& [name, place] : wanted) {
    const auto found = now.find(name);
    ASSERT_NE(found, now.end()) << name << " is missing " << when;
    const Engine::Rect& is = found->second;
    EXPECT_TRUE(Distance(is.Min(), place.Min()) < Pixels && Distance(is.Max(), place.Max()) < Pixels)
        << name << " is from " << is.x << ", " << is.y << " to " << is.Max().x << ", " << is.Max().y
        << " in place of " << place.x << ", " << place.y << " to " << place.Max().x << ", " << place.Max().y
        << " " << when;
  }
}

class ScreenShapeTest : public testing::TestWithParam<Names> {};

TEST_P(ScreenShapeTest, AChangedWindowIsLikeOneThatWasOpenedSo) {
  const Places narrow = PlacesOn(Narrow, GetParam()), wide = PlacesOn(Long, GetParam());
  const auto player = Open(Usual, GetParam());
  const Places usual = PlacesToTouch();
  const auto resize = [&](std::pair<int, int> size) {
    Engine::Screen::Current().Set(size.first, size.second);
    player->Wait(1);
    return PlacesToTouch();
  };
  ExpectSame(resize(Narrow), narrow, "made narrower");
  ExpectSame(resize(Long), wide, "made wider");
  ExpectSame(resize(Usual), usual, "as it was");
}

INSTANTIATE_TEST_SUITE_P(, ScreenShapeTest,
                         testing::Values(Names{}, Names{"ModeCard_Mandala"},
                                         Names{"ModeCard_Coloring", "Cat", "InstrumentButton"},
                                         Names{"ModeCard_StarsDrawing", "stars-space-1/Medal"},
                                         Names{"ModeCard_ColorByNumber", "Balloon"}));

}  // namespace
}  // namespace App
