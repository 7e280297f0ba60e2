#include <gtest/gtest.h>

#include "App/ContentDelivery/WorldsData.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "App/Menus/RateUs.h"
#include "App/Menus/RateUsHandler.h"
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/Shell/SavedPaintFlag.h"
#include "Async/FrameLoop.h"
#include "Core/Time.h"
#include "Device/Device.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Storage/Folders.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"
#include "UI/UI.h"

namespace App::Menus {
namespace {

class MenuMemoryTest : public testing::Test {
 protected:
  MenuMemoryTest() {
    WindowSettings::Current().headless = true;
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
  }

  TempFolder folder_;
  Engine::Run run_;
};

TEST_F(MenuMemoryTest, ANewVersionIsNewContent) {
  using namespace ContentDelivery;
  World sea{.version = 1, .name = "sea", .characters = {{"whale", 1}, {"crab", 1}}};
  NewContentNotificationsService marks;
  marks.SaveVersion(sea);
  std::swap(sea.characters[0], sea.characters[1]);
  EXPECT_FALSE(marks.HasNewContent(sea));
  sea.characters[0].version = 2;
  EXPECT_TRUE(marks.HasNewContent(sea));
}

TEST_F(MenuMemoryTest, AMenuComesBackToWhatWasOpened) {
  SceneObject& screen = Scenes::Current().Persistent().AddChild("Screen");
  UI::ScrollRect& scroll =
      UI::AddScroll(UI::AddCanvas(screen, "Canvas"), "Scroll").Size(400, 100).Horizontal();
  UI::Stack& row = UI::AddRow(scroll, "Row");
  scroll.Show(row);
  std::vector<UI::Image*> cards;
  for (int i = 0; i < 10; ++i) cards.push_back(&UI::AddImage(row, "Card").Size(100, 100));

  const auto visit = [&](const std::string& key) {
    ScrollPositionSaverService saver("ModeMenu", scroll);
    saver.AppendToSavePositionKey(key);
    return saver;
  };
  const struct {
    int card;
    float position;
  } cases[] = {{0, 0}, {1, 0}, {4, 250 / 600.0f}, {9, 1}};
  for (const auto& [card, position] : cases) {
    visit("a").SaveScrollPosition(cards[std::size_t(card)]->Box());
    scroll.SetNormalizedPosition({0.9f, 0});
    visit("b").TryRestoreScrollPosition();
    EXPECT_NEAR(scroll.NormalizedPosition().x, 0.9f, 1e-4f);
    visit("a").TryRestoreScrollPosition();
    EXPECT_NEAR(scroll.NormalizedPosition().x, position, 1e-4f) << card;
  }
}

// Each visit follows a saved painting.
TEST_F(MenuMemoryTest, ParentsAreAskedForARatingNowAndThen) {
  auto date = std::chrono::system_clock::time_point(std::chrono::hours(24 * 20000));
  Time::Current().utcNow = [&date] { return date; };
  Scenes::Current().Persistent().AddChild("Rating").AddComponent<RateUs>();
  FrameLoop::Current().Step(0.02);
  const auto visit = [](int times) {
    for (int i = 0; i < times; ++i) SavedPaintFlag::IsPaintSaved() = true, RateUsHandler().Initialize();
    return Device::Current().launchedReviews;
  };
  EXPECT_EQ(visit(1), 0);
  RateUsHandler().Initialize();
  EXPECT_EQ(Device::Current().launchedReviews, 0) << "nothing was painted since";
  EXPECT_EQ(visit(1), 1);
  EXPECT_EQ(visit(25), 1) << "too soon";
  date += std::chrono::hours(73);
  RateUsHandler().Initialize();
  EXPECT_EQ(Device::Current().launchedReviews, 2) << "points are kept until it is time";
  date += std::chrono::hours(73);
  EXPECT_EQ(visit(2), 2) << "who was asked before is asked less often";
  Preferences::Current().SetString("RateUsDialoguePreferencesKey_LastShownTime", "yesterday");
  EXPECT_EQ(visit(30), 2) << "what can't be read counts as just now";
}

TEST_F(MenuMemoryTest, TheRatingSpeaksTheLanguageOfTheMoment) {
  EXPECT_EQ(RateUsLocalization::GetDefaultLanguageRateUsTitle(), "Enjoying the Doodle Sheets?");
  EXPECT_EQ(RateUsLocalization::GetDefaultLanguageRateUsDescription(), "Please rate it on the Amazon.");
}

}  // namespace
}  // namespace App::Menus
