#include <gtest/gtest.h>

#include "App/ModeMenu/ModeMenuCardView.h"
#include "Scene/Scenes.h"
#include "Storage/Preferences.h"
#include "Support/Player.h"
#include "Support/TempFolder.h"
#include "Support/VisibleObjects.h"

namespace App::ModeMenu {
namespace {

using Names = std::vector<std::string>;

class ModeMenuTest : public testing::Test {
 protected:
  void Open() {
    player_.reset();
    player_.emplace(Play::Settings{.data = folder_.Path(), .app = {.firstScene = "AllModes"}});
    player_->WaitForScene("ModeMenu", 5);
    player_->Wait(0.5);
  }

  static std::vector<ModeMenuCardView*> Cards() {
    return Scenes::Current().Root().GetComponentsInChildren<ModeMenuCardView>();
  }
  static Names CardsWith(const std::function<bool(const ModeMenuCardView&)>& condition) {
    Names names;
    for (const ModeMenuCardView* card : Cards())
      if (condition(*card)) names.push_back(card->Object().Name());
    return names;
  }
  static Names NewCards() {
    return CardsWith([](const auto& card) { return card._newContentNotification->IsActive(); });
  }
  static Names CardsInAction() {
    return CardsWith([](const auto& card) { return card._skeleton->State().Current(0)->Name() == "action"; });
  }

  TempFolder folder_;
  std::optional<Play::Player> player_;
};

TEST_F(ModeMenuTest, OnlyWhatCameLaterIsNew) {
  Open();
  EXPECT_EQ(Cards().size(), 9u);
  EXPECT_EQ(NewCards(), Names());
  Preferences::Current().Delete("play_scratch_mode");
  player_->Leave();
  Open();
  EXPECT_EQ(NewCards(), Names{"ModeCard_Scratch"});
}

TEST_F(ModeMenuTest, CardsTakeTurnsWhileTheyAreWhollyVisible) {
  Open();
  Scenes::Current().FindComponent<UI::ScrollRect>()->SetNormalizedPosition({1, 0});
  Names turns;
  for (int i = 0; i < 100; ++i) {
    player_->Wait(0.1);
    const Names now = CardsInAction();
    ASSERT_LE(now.size(), 1u);
    if (!now.empty() && (turns.empty() || turns.back() != now.front())) turns.push_back(now.front());
  }
  ASSERT_GE(turns.size(), 2u);
  EXPECT_EQ(turns[0], "ModeCard_Scratch");
  EXPECT_EQ(turns[1], "ModeCard_ColorByNumber");
}

TEST_F(ModeMenuTest, TheMenuComesBackToTheChosenCard) {
  const std::string chosen = "ModeCard_Mandala";
  const auto place = [&] { return Play::FindVisible(chosen)->place.Center().x; };
  Open();
  player_->Drag({900, 30}, {500, 30}, 0.5);
  player_->Wait(2);
  player_->Tap(chosen);
  player_->Wait(0.1);
  EXPECT_FALSE(Cards().front()->_button->isInteractable);
  player_->WaitForScene("MandalaMenu", 5);
  player_->Wait(1);
  Scenes::Current().Load("ModeMenu").Forget();
  player_->WaitForScene("ModeMenu", 5);
  player_->Wait(1);
  EXPECT_NEAR(place(), 640, 5);
}

}  // namespace
}  // namespace App::ModeMenu
