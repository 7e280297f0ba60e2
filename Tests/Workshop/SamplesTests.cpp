#include <gmock/gmock.h>

#include "Support/Player.h"
#include "Workshop/Samples/ContentDeliverySample.h"
#include "Workshop/Transitions/SceneChanges.h"

namespace Workshop {
namespace {

using namespace App::ContentDelivery;

class SamplesTest : public testing::Test {
 protected:
  template <class T>
  static T& The() {
    return Scenes::Current().AppScope()->Resolve<T>();
  }
  static SceneObject& Add(const SceneObject::Builder& build) {
    return Scenes::Current().Persistent().AddChild("Sample", build);
  }

  Play::Player player_{{}};
};

TEST_F(SamplesTest, TheDownloadsBringEveryWorld) {
  player_.WaitForScene("Onboarding", 20);
  auto& sample = Add([](SceneObject& object) {
                   object.AddComponent<ContentDeliverySample>();
                 }).Get<ContentDeliverySample>();
  sample.OnClick().Forget();
  player_.Wait(0.1);
  auto& delivery = The<ContentDeliveryService>();
  while (delivery.LoadingInProgress()) player_.Wait(0.1);
  const World last = The<WorldDataService>().lastCachedWorldData.Value().worlds.back();
  const Task<bool> isThere = delivery.DataCachedAsync({WorldPathProvider(last), last.version}, {});
  player_.Wait(0.5);
  EXPECT_TRUE(isThere.Result());
}

TEST_F(SamplesTest, APartHearsTheBackKeyWhileItIsEnabled) {
  player_.WaitForScene("Onboarding", 20);
  player_.Wait(2);  // until the loading screen has gone
  int presses = 0;
  auto& part = Add([](SceneObject& object) {
                 object.AddComponent<BackButtonHandlerExample>();
               }).Get<BackButtonHandlerExample>();
  part.isAutoUnsubscribe = false;
  part.onBackButtonPressed.Add(part, [&presses] { ++presses; });
  const auto press = [&] {
    player_.Back();
    return std::exchange(presses, 0);
  };
  EXPECT_EQ(press(), 1);
  EXPECT_EQ(press(), 1);
  part.SetEnabled(false);
  EXPECT_EQ(press(), 0);
}

}  // namespace
}  // namespace Workshop
