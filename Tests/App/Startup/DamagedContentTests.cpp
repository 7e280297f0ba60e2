#include <gtest/gtest.h>

#include "Device/Device.h"
#include "Scene/Scenes.h"
#include "Support/DamagedContent.h"
#include "Support/Player.h"
#include "Support/TempFolder.h"
#include "Support/TraceCharacter.h"

namespace App {
namespace {

class DamagedContentTest : public testing::Test {
 protected:
  void Open(const std::string& damagedFile, const std::string& scene) {
    const auto content = Play::ContentWithDamaged(damagedFile, folder_ / "Packed");
    player_.emplace(Play::Settings{.content = content, .app = {.firstScene = scene}});
    player_->AllowErrors();
  }

  TempFolder folder_;
  std::optional<Play::Player> player_;
};

TEST_F(DamagedContentTest, TheFirstQuestionsComeWithoutAFriend) {
  Open("Skeletons/Mora/Mora.json", "Intro");
  player_->WaitForScene("Onboarding", 20);
  player_->WaitForObject("GetStartedButton", 5);
}

TEST_F(DamagedContentTest, ACharacterAsksAndDancesWithoutTheMascot) {
  Open("Skeletons/VexiLom/VexiLom.json", "CharacterTest");
  player_->WaitForObject("Cat", 20);
  player_->Tap("Cat");
  player_->WaitForScene("Game", 20);
  player_->Wait(2.5);
  player_->Back();
  player_->Wait(1);
  player_->Tap("Decline");
  player_->Wait(1);
  Play::TraceCharacter(*player_);
  player_->Wait(3);
  player_->Tap("Next");
  player_->WaitForObject("Animate Buttons/Character", 10);
}

TEST_F(DamagedContentTest, WorldsThatCannotBeReadAreTold) {
  Open("Data/worlds.json", "ModeMenu");
  player_->WaitForObject("ModeCard_DoodleSheets", 10);
  player_->Wait(1);
  player_->Tap("ModeCard_DoodleSheets");
  player_->Wait(5);
  EXPECT_EQ(Engine::Device::Current().Alerts().size(), 1u);
  EXPECT_EQ(Engine::Scenes::Current().ActiveName(), "ModeMenu");
}

}  // namespace
}  // namespace App
