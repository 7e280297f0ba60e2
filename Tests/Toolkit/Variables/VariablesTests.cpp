#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Scene/Scenes.h"
#include "Toolkit/Variables/GameEvent.h"
#include "Toolkit/Variables/Variables.h"

namespace Toolkit {
namespace {

using namespace Engine;

TEST(Variables, TellOfEverySettingUnlessTheDesignerHoldsThem) {
  const Engine::Run run;
  IntVariable count(2), step(3);
  int updates = 0;
  count.OnUpdate.Add(Delegate<>(step, [&] { ++updates; }));
  count.SetValue(2);
  count.ApplyChange(step);
  EXPECT_EQ(count.Value(), 5);
  EXPECT_EQ(updates, 2);
  count._manualMode = true;
  count.SetValue(step);
  EXPECT_EQ(count.Value(), 5);
  EXPECT_EQ(updates, 2);
}

class GameEvents : public testing::Test {
 protected:
  GameEventListener& Add(char name) {
    GameEventListener* added = nullptr;
    Scenes::Current().Persistent().AddChild({name}, [&](SceneObject& object) {
      added = &object.AddComponent<GameEventListener>();
      added->_event = event_;
      added->_response.Add(Delegate<>(*added, [this, name] { heard_ += name; }));
    });
    return *added;
  }

  Engine::Run run_;
  GameEvent event_;
  std::string heard_;
};

TEST_F(GameEvents, AreHeardByTheYoungestFirstThoughListenersGoMeanwhile) {
  GameEventListener& a = Add('a');
  GameEventListener& b = Add('b');
  GameEventListener& c = Add('c');
  event_.AddListener(a);
  event_.Invoke();
  EXPECT_EQ(heard_, "cba");

  heard_.clear();
  c._response.Add(Delegate<>(c, [&] { b.SetEnabled(false), c.SetEnabled(false); }));
  event_.Invoke();
  EXPECT_EQ(heard_, "ca");
}

}  // namespace
}  // namespace Toolkit
