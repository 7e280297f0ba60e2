#include <gtest/gtest.h>

#include "Scene/Scenes.h"
#include "Support/Player.h"
#include "Workshop/Characters/TappableSkeleton.h"
#include "Workshop/Pages/Book.h"

namespace Workshop {
namespace {

TEST(BenchTest, ABookIsTurnedByItsButtonsAndByAFinger) {
  Play::Player player({.app = {.firstScene = "Book"}});
  player.WaitForObject("After", 5);
  const Book& book = *Scenes::Current().FindComponent<Book>();
  const auto pageAfter = [&](const std::string& button, double seconds) {
    player.Tap(button);
    player.Wait(seconds);
    return book.currentPage;
  };
  EXPECT_EQ(pageAfter("After", 1.5), 2);
  EXPECT_EQ(pageAfter("Before", 1.5), 0);
  EXPECT_EQ(pageAfter("To the end", 8), book.TotalPageCount());
  player.Drag({150, 230}, {900, 300}, 0.3);
  player.Wait(0.3);
  EXPECT_EQ(book.currentPage, book.TotalPageCount() - 2);
}

TEST(BenchTest, ATappedFriendIsGladOnceThenRests) {
  Play::Player player({.app = {.firstScene = "Animations"}});
  player.WaitForObject("Pip", 5);
  player.Wait(0.5);
  const AnimationState& pip =
      Scenes::Current().FindComponent<TappableSkeleton>()->Object().Get<SkeletonAnimation>().State();
  EXPECT_EQ(pip.Current(0)->Name(), "idle");
  player.Tap("Pip");
  EXPECT_EQ(pip.Current(0)->Name(), "joy");
  player.Wait(3);
  EXPECT_EQ(pip.Current(0)->Name(), "idle");
}

}  // namespace
}  // namespace Workshop
