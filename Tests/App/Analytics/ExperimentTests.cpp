#include <gmock/gmock.h>

#include "App/Analytics/Experiments/ABTestRequester.h"
#include "Device/Device.h"
#include "Storage/Content.h"
#include "Storage/Preferences.h"
#include "Support/AppServer.h"
#include "Support/Player.h"
#include "Support/TempFolder.h"
#include "Toolkit/Storage/AppSavedPrefs.h"

namespace App::Analytics {
namespace {

using Engine::Preferences, Toolkit::AppSection, Toolkit::AppStorageKey;

class ExperimentTest : public testing::Test {
 protected:
  void Start() {
    requester_.Start();
    player_.WaitForAnswers();
  }

  Play::Player player_{{.app = {.firstScene = "ShellTest"}}};
  AppServer server_{Engine::Content::Root()};
  ABTestConfiguration configuration_{.requestUrl = server_.Url() + "/apps/ab-testing",
                                     .successUrl = server_.Url() + "/apps/ab-testing/success",
                                     .activeTests = {{"new_menu", AppStorageKey::Data}},
                                     .currentAbTestType = AppStorageKey::Data,
                                     .ios = false,
                                     .amazon = false};
  const std::shared_ptr<ABTestResultPoster> poster_ = Engine::MakeTracked<ABTestResultPoster>(configuration_);
  const std::shared_ptr<ABTestRequester> requesters_ =
      Engine::MakeTracked<ABTestRequester>(configuration_, *poster_);
  ABTestRequester& requester_ = *requesters_;
};

TEST_F(ExperimentTest, ANewInstallationGetsItsVariantAndReportsSuccessUntilItIsHeard) {
  Start();
  EXPECT_EQ(StoredStatus(), ABTestStatus::Launched);
  EXPECT_EQ(Engine::Device::Current().userProperties["ab_new_menu"], "b");

  const std::string reachable = std::exchange(configuration_.successUrl, server_.Url() + "/nowhere");
  poster_->PostABTestSuccess(AppStorageKey::Data);
  player_.WaitForAnswers();
  EXPECT_EQ(StoredStatus(), ABTestStatus::SuccessFail);

  configuration_.successUrl = reachable;
  Preferences::Current().SetString("shelf-hash", "x");  // the app has run before
  Start();
  EXPECT_EQ(StoredStatus(), ABTestStatus::Success);
}

TEST_F(ExperimentTest, AnEarlierInstallationStaysOut) {
  Preferences::Current().SetString("shelf-hash", "x");
  Start();
  EXPECT_EQ(StoredStatus(), ABTestStatus::Fail);
  EXPECT_FALSE(Engine::Device::Current().userProperties.contains("ab_new_menu"));
}

TEST_F(ExperimentTest, ADeveloperTriesOneAgainAndAgain) {
  configuration_.activeTests.clear();
  configuration_.debugOptions = {.experimentKey = "tried", .variantKey = "c"};
  for (const char* time : {"first", "second"}) {
    Preferences::Current().SetString("of-the-time-before", "x");
    Engine::Device::Current().userProperties.clear();
    Start();
    EXPECT_EQ(Engine::Device::Current().userProperties["ab_tried"], "b") << time;
    EXPECT_FALSE(Preferences::Current().Has("of-the-time-before")) << time;
  }
  poster_->PostABTestSuccess(AppStorageKey::Data);
  player_.WaitForAnswers();
  EXPECT_EQ(StoredStatus(), ABTestStatus::Success);
}

}  // namespace
}  // namespace App::Analytics
