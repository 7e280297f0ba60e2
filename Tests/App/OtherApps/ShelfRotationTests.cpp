#include <gmock/gmock.h>

#include "App/OtherApps/ShelfConfig.h"
#include "App/OtherApps/ShelfExtensions.h"
#include "App/OtherApps/ShelfRotation.h"
#include "Device/Device.h"
#include "Storage/Folders.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"

namespace App::OtherApps {
namespace {

using namespace Engine;
using testing::ElementsAre;

class ShelfRotationTest : public testing::Test {
 protected:
  ShelfRotationTest() { Folders::Current().Use(folder_ / "data", folder_ / "cache"); }

  static ShelfItem App(const std::string& name, int score, std::vector<std::string> countries = {}) {
    auto app = std::make_shared<ShelfItemInfo>();
    app->bundleId = name;
    app->score = app->serverDefinedScore = score;
    app->countries = std::move(countries);
    return app;
  }
  std::vector<std::string> Shown() {
    std::vector<std::string> names;
    for (const ShelfItem& app : shelf_.ShelfRotationLogic())
      names.push_back(app->bundleId + std::to_string(app->score));
    return names;
  }

  TempFolder folder_;
  Engine::Run run_;
  ShelfRotation& shelf_ = ShelfRotation::Current();
};

TEST_F(ShelfRotationTest, WhatWasOpenedOrPassedOverSinks) {
  shelf_.Take({App("A", 30), App("B", 10), App("C", 20)}, "1");
  EXPECT_THAT(Shown(), ElementsAre("A15", "C10", "B5"));
  shelf_.OnAppOpened("A");
  shelf_.OnShelfClosed("A");
  EXPECT_THAT(Shown(), ElementsAre("C13", "A9", "B8"));
  shelf_.OnShelfClosed("C");
  EXPECT_THAT(Shown(), ElementsAre("C11", "A10", "B9"));
  EXPECT_EQ(Preferences::Current().GetInt("score_C"), 11);

  shelf_.Take({App("A", 30), App("B", 10), App("C", 20)}, "1");
  EXPECT_THAT(Shown(), ElementsAre("C11", "A10", "B9")) << "the same list again";
  shelf_.Take({App("A", 30), App("B", 10), App("C", 20)}, "2");
  EXPECT_THAT(Shown(), ElementsAre("A15", "C10", "B5")) << "a new one";
}

TEST_F(ShelfRotationTest, OffersOnlyWhatTheDeviceLacksAndTheStoreHas) {
  shelf_.Take(
      {App("A", 3), App("B", 2, {"gb"}), App("C", 1, {"US "}), App(Device::Current().facts.appIdentifier, 9)},
      "1");
  EXPECT_THAT(Shown(), ElementsAre("A10", "C5"));
  Device::Current().installedPackages.insert("A");
  EXPECT_THAT(Shown(), ElementsAre("C5"));
  Device::Current().installedPackages.clear();
  ShelfConfig::Current().enableAppsLimit = true;
  ShelfConfig::Current().maxAppsCount = 0;
  EXPECT_THAT(Shown(), ElementsAre("A10"));
}

TEST(ShelfExtensionsTest, KnowsHowTheServiceWritesThings) {
  for (const auto& [code, name] : {std::pair{"zh-CN", "zh-Hans"},
                                   {"zh-HK", "zh-Hant"},
                                   {"fr-CA", "fr"},
                                   {"he", "iw"},
                                   {"tl", "fil"},
                                   {"pt-BR", "pt-BR"}})
    EXPECT_EQ(ShelfExtensions::GetLanguage(code), name) << code;
  const auto link = ShelfExtensions::ParseAppStoreUrl("https://store.example/app/id42?ct=A%20b&PT=7&x=1=2");
  EXPECT_EQ(link.appId, 42);
  EXPECT_EQ(link.campaignToken, "A b");
  EXPECT_EQ(link.providerToken, "7");
}

}  // namespace
}  // namespace App::OtherApps
