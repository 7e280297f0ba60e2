#include <gmock/gmock.h>

#include <memory>

#include "App/Preferences/PPValues.h"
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

TEST_F(SavedPrefsTest, ValuesLiveInThePreferencesAlone) {
  BoolSavedPrefsValue flag("flag", true);
  EXPECT_TRUE(flag);
  Preferences::Current().SetInt("flag", 2);
  EXPECT_FALSE(flag);
  EXPECT_EQ(flag.ToString(), "False");

  StringSavedPrefsValue one("name", "none"), other("name", "");
  EXPECT_EQ(one.Value(), "none");
  other.Value("Leo");
  EXPECT_EQ(one.Value(), "Leo");
  one.ResetToDefaultValue();
  EXPECT_EQ(other.Value(), "none");
}

TEST_F(SavedPrefsTest, EveryWriteIsToldInOrder) {
  IntSavedPrefsValue value("count", 3);
  const Engine::Tracked owner;
  std::vector<std::string> heard;
  value.OnValueChanged3.Add({owner, [&](int from, int to, int by) {
                               heard.push_back(std::to_string(from) + ">" + std::to_string(to) + " " +
                                               std::to_string(by));
                             }});
  value.OnValueChangedTo.Add({owner, [&](int to) { heard.push_back(std::to_string(to)); }});
  value.OnValueChanged.Add({owner, [&] { heard.emplace_back("changed"); }});
  value.Value(5);
  value.Value(5);
  EXPECT_THAT(heard, ElementsAre("changed", "5", "3>5 2", "changed", "5", "5>5 0"));
}

TEST_F(SavedPrefsTest, AScrollPositionGetsItsDefaultOnlyByAReset) {
  Vector2SavedPrefsValue place("menu", {10, 20});
  EXPECT_EQ(place.Value(), Engine::Vec2(0, 0));
  place.ResetToDefaultValue();
  EXPECT_EQ(place.Value(), Engine::Vec2(10, 20));
  EXPECT_EQ(Preferences::Current().GetFloat("Scroll menu PositionY"), 20);
}

TEST_F(SavedPrefsTest, SharedValuesCountRunsAndOutliveThem) {
  {
    PPValues values;
    EXPECT_EQ(values.SessionCount, 1);
    EXPECT_THAT(values.MenuOrderPP(), IsEmpty());
    values.MenuOrderPP({"Cats", "\"Cars\""});
  }
  StartRun();
  PPValues values;
  EXPECT_EQ(values.SessionCount, 2);
  EXPECT_THAT(values.MenuOrderPP(), ElementsAre("Cats", "\"Cars\""));
  values.MenuOrderDataPP.Value("[\"Cats");
  EXPECT_THAT(values.MenuOrderPP(), IsEmpty());
}

}  // namespace
}  // namespace App
