#include <gmock/gmock.h>

#include "ToolsTest.h"

namespace App::Tools {
namespace {

using testing::ElementsAre;

using ToolChoiceTests = ToolsTest;

TEST_F(ToolChoiceTests, EachToolKeepsItsOwnColorUntilThePackChanges) {
  holder_.SetCurrentTool(ToolType::Fill);
  holder_.ChangeCurrentColor(2);
  holder_.SetCurrentTool(ToolType::Brush);
  EXPECT_EQ(holder_.GetSelectedColorId(), 1);
  EXPECT_EQ(holder_.GetToolData(ToolType::Fill)->paint, Blue);
  holder_.ChooseData(first_);
  holder_.SetCurrentTool(ToolType::Fill);
  EXPECT_EQ(holder_.CurrentTool()->id, 2) << "the same colours again change nothing";

  holder_.ChangeCurrentColor(1);
  holder_.ChooseData(second_);
  EXPECT_EQ(holder_.GetSelectedColorId(), 2) << "another pack brings its own defaults";
}

TEST_F(ToolChoiceTests, ShowsThePaletteInItsOrder) {
  holder_.SetCurrentTool(ToolType::Brush);
  std::vector<int> ids;
  for (const auto& item : holder_.GetCurrentPaletteCollection()) ids.push_back(item.id);
  EXPECT_THAT(ids, ElementsAre(3, 1, 2));
  EXPECT_EQ(holder_.GetCurrentColorsCount(), 3);
}

TEST_F(ToolChoiceTests, AnUnknownColorLeavesNothingInHand) {
  holder_.SetCurrentTool(ToolType::Brush);
  int updates = 0;
  holder_.updated.Add(Delegate<>(holder_, [&] { ++updates; }));
  holder_.ChangeCurrentColor(99);
  EXPECT_FALSE(holder_.HasCurrentTool());
  EXPECT_EQ(updates, 1);
  EXPECT_THROW(holder_.SetCurrentTool(ToolType::Pencil), Failure);
  holder_.SetCurrentTool(ToolType::Fill);
  EXPECT_TRUE(holder_.HasCurrentTool()) << "a failed choice doesn't block the next one";
}

}  // namespace
}  // namespace App::Tools
