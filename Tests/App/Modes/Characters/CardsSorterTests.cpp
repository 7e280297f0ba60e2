#include <gmock/gmock.h>

#include "App/Modes/Characters/Menus/Worlds/CardsSorter.h"
#include "Core/Run.h"
#include "Storage/Folders.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"

namespace App::Characters {
namespace {

using Names = std::vector<std::string>;
using testing::ElementsAre;

CardsSorter::Worlds WorldsCalled(const Names& names) {
  CardsSorter::Worlds worlds;
  for (const std::string& name : names) worlds.emplace_back().name = name;
  return worlds;
}

class CardsSorterTest : public testing::Test {
 protected:
  CardsSorterTest() { Engine::Folders::Current().Use(folder_ / "data", folder_ / "cache"); }

  Names Sorted(const Names& names, bool isOnline = true) {
    CardsSorter::Worlds worlds = WorldsCalled(names);
    CardsSorter().SortCardsData(worlds, isOnline);
    Names sorted;
    for (const auto& world : worlds) sorted.push_back(world.name);
    return sorted;
  }

  TempFolder folder_;
  Engine::Run run_;
};

TEST_F(CardsSorterTest, LettersComeFirstAndNumbersThird) {
  EXPECT_THAT(Sorted({"a", "numbers", "b", "letters"}), ElementsAre("letters", "a", "numbers", "b"));
  EXPECT_THAT(Sorted({"Letters", "a", "Numbers", "b"}), ElementsAre("Letters", "a", "Numbers", "b"));
  EXPECT_THAT(Sorted({"Numbers", "Letters"}), ElementsAre("Letters", "Numbers"));
  EXPECT_THAT(Sorted({"a", "letters"}), ElementsAre("a", "letters"));
}

TEST_F(CardsSorterTest, TheServersOrderHoldsWhileItCantBeReached) {
  Sorted({"c", "a", "b"});
  EXPECT_THAT(Sorted({"a", "b", "c"}, false), ElementsAre("c", "a", "b"));
  EXPECT_THAT(Sorted({"a", "b"}, false), ElementsAre("a", "b"));
  EXPECT_THAT(Sorted({"a", "b", "d"}, false), ElementsAre("a", "b", "d"));
  Engine::Preferences::Current().SetString("SkinSelectionKey", "[broken");
  EXPECT_THAT(Sorted({"a", "b", "c"}, false), ElementsAre("a", "b", "c"));
}

TEST_F(CardsSorterTest, FavouritesComeFirst) {
  CardsSorter::Worlds worlds = WorldsCalled({"a", "b", "c", "d"});
  SortWorldsByChosenOrder(worlds, {"d", "gone", "b", "d"});
  EXPECT_EQ(worlds, WorldsCalled({"d", "b", "a", "c"}));
}

}  // namespace
}  // namespace App::Characters
