#include <gmock/gmock.h>

#include <memory>

#include "App/Preferences/SharedPreferences.h"
#include "Async/Background.h"
#include "Core/Run.h"
#include "Storage/Folders.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"

namespace App {
namespace {

using Engine::Preferences;
using testing::ElementsAre;
using testing::IsEmpty;

class SavedPrefsTest : public testing::Test {
 protected:
  SavedPrefsTest() { StartRun(); }
  void StartRun() {
    run_.reset();
    run_ = std::make_unique<Engine::Run>();
    Engine::Folders::Current().Use(folder_ / "data", folder_ / "cache");
  }

  TempFolder folder_;
  std::unique_ptr<Engine::Run> run_;
};

TEST_F(SavedPrefsTest, SharedValuesAreOnTheDiskAtOnce) {
  const auto onDisk = [this] {
    Engine::Background::Current().Finish();
    return Preferences(folder_ / "data/preferences.json");
  };
  SharedPreferences values;
  EXPECT_EQ(onDisk().GetInt("session_count"), 1);
  values.AllowNotificationsInOnboarding();
  EXPECT_EQ(onDisk().GetInt("IsUserAllowNotificationInOnboarding"), 1);
  values.ChosenWorldsOrder({"Cats"});
  EXPECT_EQ(onDisk().GetString("menu-order-data"), R"(["Cats"])");
}

TEST_F(SavedPrefsTest, TheLargestCountOfSessionsStays) {
  Preferences::Current().SetInt("session_count", INT32_MAX);
  EXPECT_EQ(SharedPreferences().SessionCount(), INT32_MAX);
}

TEST_F(SavedPrefsTest, SharedValuesCountRunsAndOutliveThem) {
  {
    SharedPreferences values;
    EXPECT_EQ(values.SessionCount(), 1);
    EXPECT_THAT(values.ChosenWorldsOrder(), IsEmpty());
    values.ChosenWorldsOrder({"Cats", "\"Cars\""});
  }
  StartRun();
  SharedPreferences values;
  EXPECT_EQ(values.SessionCount(), 2);
  EXPECT_THAT(values.ChosenWorldsOrder(), ElementsAre("Cats", "\"Cars\""));
  Preferences::Current().SetString("menu-order-data", "[\"Cats");
  EXPECT_THAT(values.ChosenWorldsOrder(), IsEmpty());
}

}  // namespace
}  // namespace App
