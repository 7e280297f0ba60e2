#include <gmock/gmock.h>

#include "ToolsTest.h"

namespace App::Tools {
namespace {

using testing::ElementsAre;

using ToolChoiceTests = ToolsTest;

TEST_F(ToolChoiceTests, EachToolKeepsItsOwnColorUntilThePackChanges) {
  holder_.InitializeColors();
  holder_.SetCurrentTool(ToolType::Fill);
  holder_.ChangeCurrentColor(2);
  holder_.SetCurrentTool(ToolType::Brush);
  EXPECT_EQ(holder_.GetSelectedColorId(), 1);
  EXPECT_EQ(holder_.GetToolData(ToolType::Fill)->DrawingColor, Blue);
  holder_.ChooseData();
  holder_.SetCurrentTool(ToolType::Fill);
  EXPECT_EQ(holder_.CurrentTool()->ColorId, 2) << "the same colours again change nothing";

  holder_.ChangeCurrentColor(1);
  pack_.current = &pack_.second;
  holder_.ChooseData();
  EXPECT_EQ(holder_.GetSelectedColorId(), 2) << "another pack brings its own defaults";
}

TEST_F(ToolChoiceTests, ShowsThePaletteInItsOrder) {
  holder_.InitializeColors();
  holder_.SetCurrentTool(ToolType::Brush);
  std::vector<int> ids;
  for (const auto& item : holder_.GetCurrentPaletteCollection()) ids.push_back(item->ColorId);
  EXPECT_THAT(ids, ElementsAre(3, 1, 2));
  EXPECT_EQ(holder_.GetCurrentColorsCount(), 4);
  EXPECT_EQ(items_.TryGetToolItem(2, ToolType::Brush)->DrawingColor, Blue) << "plain colours come first";
}

TEST_F(ToolChoiceTests, AnUnknownColorLeavesNothingInHand) {
  holder_.InitializeColors();
  holder_.SetCurrentTool(ToolType::Brush);
  int updates = 0;
  holder_.Updated.Add(Delegate<>(holder_, [&] { ++updates; }));
  holder_.ChangeCurrentColor(99);
  EXPECT_FALSE(holder_.HasCurrentTool());
  EXPECT_EQ(updates, 1);
  EXPECT_THROW(holder_.SetCurrentTool(ToolType::Pencil), Failure);
  holder_.SetCurrentTool(ToolType::Fill);
  EXPECT_TRUE(holder_.HasCurrentTool()) << "a failed choice doesn't block the next one";
}

}  // namespace
}  // namespace App::Tools
