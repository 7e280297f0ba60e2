#include <gmock/gmock.h>

#include <algorithm>

#include "Device/Device.h"
#include "Scene/Scenes.h"
#include "Storage/Files.h"
#include "Support/Player.h"
#include "Support/TempFolder.h"
#include "Support/VisibleObjects.h"

namespace App::Coloring {
namespace {

using namespace Engine;

// Places on the cat's page, on a screen of 1280 x 800.
constexpr Vec2 Chest{650, 240}, Body{760, 190}, BesideThePage{20, 500}, OnTheWay{200, 425};
constexpr Color Paper = White, Red = Color::Hex(0xE5322D);

class ColoringTest : public testing::Test {
 protected:
  ColoringTest() { player_.WaitForObject("Cat", 5); }

  void Open() {
    player_.Wait(0.5);
    player_.Tap("Cat");
    player_.WaitForObject("InstrumentButton", 5);
    player_.Wait(1.5);
  }
  void Leave() {
    player_.Tap("Back");
    player_.WaitForScene("ColoringMenu", 5);
  }
  void Paint(Vec2 from, Vec2 to) {
    player_.Drag(from, to, 0.4);
    player_.Wait(1.2);  // until the sparkles are gone
  }

  Color At(Vec2 place) { return player_.ColorAt(place); }
  Path Saved(const std::string& file) const { return folder_.Path() / "files/coloring/Cat" / file; }

  TempFolder folder_;
  Play::Player player_{{.data = folder_.Path(), .app = {.firstScene = "ColoringMenu"}}};
};

TEST_F(ColoringTest, PaintStaysInTheRegionThatTheFingerCameDownOn) {
  Open();
  Paint(Chest, Body);
  EXPECT_EQ(At(Chest), Red);
  EXPECT_EQ(At(Body), Paper);
  Paint(BesideThePage, Body);
  EXPECT_EQ(At(OnTheWay), Red);
  EXPECT_EQ(At(Body), Paper);
}

TEST_F(ColoringTest, AHandThatComesDownWithThePressOfAButtonSpoilsNothing) {
  Open();
  Paint(Chest, Chest + Vec2{20, 0});
  player_.Press(Play::FindVisible("Undo")->place.Center());
  player_.UseFinger(1);
  player_.Press(Body);
  player_.UseFinger(0);
  player_.Release();
  player_.Wait(1.2);
  EXPECT_EQ(At(Chest), Paper);
  EXPECT_EQ(At(Body), Paper);

  player_.UseFinger(1);
  player_.Move(Body + Vec2{40, 0});
  player_.Wait(1.2);
  EXPECT_EQ(At(Body), Red) << "it was a finger";
  EXPECT_EQ(At(Chest), Paper);
}

TEST_F(ColoringTest, StatisticsTellHowLongAPictureWasOpen) {
  Open();
  Leave();
  player_.Wait(0.5);
  std::vector<std::string> names;
  for (const StatisticsEvent& event : Device::Current().statistics)
    if (event.service == "Analytics") names.push_back(event.name);
  const auto from = std::ranges::find(names, "ds_start_game_coloring");
  ASSERT_NE(from, names.end());
  names.erase(names.begin(), from);
  std::erase(names, "ds_button_clicked");
  EXPECT_THAT(names, testing::ElementsAre("ds_start_game_coloring", "ds_stop_game_coloring", "ds_close_scene",
                                          "ds_open_scene"));
}

TEST_F(ColoringTest, AClearedPictureIsGoneAtOnceAndStaysClear) {
  Open();
  Paint(Chest, Chest + Vec2{20, 0});
  player_.Pause();
  player_.Resume();
  player_.Wait(0.5);
  ASSERT_TRUE(Files::Exists(Saved("texture_0.png")));
  player_.Tap("Clear");
  player_.Wait(1);
  player_.Tap("Accept");
  player_.Wait(1);
  EXPECT_FALSE(Files::Exists(Saved("texture_0.png")));
  EXPECT_EQ(At(Chest), Paper);
  Leave();
  EXPECT_FALSE(Files::Exists(Saved("icon.png")));
}

TEST_F(ColoringTest, APictureThatCantBeSavedHoldsNobody) {
  player_.AllowErrors();
  Files::WriteText(folder_.Path() / "files/coloring", "in the way of the folder");
  Open();
  Paint(Chest, Chest + Vec2{20, 0});
  Leave();
  player_.Wait(1);
  EXPECT_EQ(Scenes::Current().ActiveName(), "ColoringMenu");
}

}  // namespace
}  // namespace App::Coloring
