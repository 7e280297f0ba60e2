#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Toolkit/Singletons/SceneSingleton.h"

namespace Toolkit {
namespace {

using namespace Engine;

struct Counter : SceneSingleton<Counter> {
  int awakened = 0, started = 0;
  void OnAwakened() override { ++awakened; }
  void OnStarted() override { ++started; }
};
struct Neighbour : Component {};

class SceneSingletonTest : public testing::Test {
 protected:
  void Load(const std::string& name, const SceneObject::Builder& build) {
    Scenes::Current().Define(name, build);
    Scenes::Current().Load(name).Forget();
    Step();
  }
  static void Step() { FrameLoop::Current().Step(0.02); }

  Engine::Run run_;
};

TEST_F(SceneSingletonTest, IsMadeOnFirstUseAndNeverAgain) {
  Ref<Counter> counter = Counter::Instance();
  EXPECT_EQ(counter->Object().Name(), "__Counter (Singleton)");
  EXPECT_EQ(Counter::Instance(), counter.Get());
  Step();
  EXPECT_EQ(counter->awakened, 1);
  EXPECT_EQ(counter->started, 1);
  counter->Object().Destroy();
  Step();
  EXPECT_TRUE(Counter::IsDestroyed());
  EXPECT_EQ(Counter::Instance(), nullptr);
}

TEST_F(SceneSingletonTest, TheFirstOneOutlivesItsSceneAndOthersRemoveThemselves) {
  const auto build = [](SceneObject& scene) {
    SceneObject& holder = scene.AddChild("Holder");
    holder.AddComponent<Counter>();
    holder.AddComponent<Neighbour>();
  };
  Load("First", build);
  const Ref<Counter> first = Counter::Instance();
  Load("Second", build);
  Step();
  ASSERT_TRUE(first);
  EXPECT_EQ(Counter::Instance(), first.Get());
  EXPECT_EQ(first->awakened, 1);
  SceneObject* second = Scenes::Current().Root().FindChild("Holder");
  ASSERT_TRUE(second);
  EXPECT_FALSE(second->GetComponent<Counter>());
  EXPECT_TRUE(second->GetComponent<Neighbour>());
  EXPECT_FALSE(Counter::IsDestroyed());
}

}  // namespace
}  // namespace Toolkit
