#include <gtest/gtest.h>

#include "App/ForParents/Pages/GameEvent.h"
#include "Core/Run.h"
#include "Scene/Scenes.h"

namespace App::ForParents {
namespace {

using namespace Engine;

class GameEvents : public testing::Test {
 protected:
  GameEventListener& Add(char name) {
    GameEventListener* added = nullptr;
    Scenes::Current().Persistent().AddChild({name}, [&](SceneObject& object) {
      added = &object.AddComponent<GameEventListener>();
      added->event = event_;
      added->response.Add(Delegate<>(*added, [this, name] { heard_ += name; }));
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
  c.response.Add(Delegate<>(c, [&] { b.SetEnabled(false), c.SetEnabled(false); }));
  event_.Invoke();
  EXPECT_EQ(heard_, "ca");
}

}  // namespace
}  // namespace App::ForParents
