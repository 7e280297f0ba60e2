#include <gtest/gtest.h>

#include "App/Modes/Characters/Page/Variables.h"
#include "Core/Run.h"

namespace App::Characters {
namespace {

using namespace Engine;

TEST(Variables, TellOfEverySettingUnlessTheDesignerHoldsThem) {
  const Engine::Run run;
  IntVariable count(2), step(3);
  int updates = 0;
  count.onUpdate.Add(Delegate<>(step, [&] { ++updates; }));
  count.SetValue(2);
  count.ApplyChange(step);
  EXPECT_EQ(count.Value(), 5);
  EXPECT_EQ(updates, 2);
  count.manualMode = true;
  count.SetValue(step);
  EXPECT_EQ(count.Value(), 5);
  EXPECT_EQ(updates, 2);
}

}  // namespace
}  // namespace App::Characters
