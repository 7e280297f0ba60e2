#include <gmock/gmock.h>

#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "App/Tools/ToolDataHolder.h"
#include "Core/Log.h"
#include "Core/Run.h"

namespace App::Tools {
namespace {

using testing::ElementsAre;

constexpr Color Red{1, 0, 0, 1}, Blue{0, 0, 1, 1};

ToolPalette Plain(int id, Color color) { return {{id}, color, color, color, Black, 70}; }

// Brush and fill with the colours 1 and 2, and a pattern 3.
ToolColorData Colors(int defaultId) {
  ToolPaletteData palette;
  palette.ToolItems = {Plain(1, Red), Plain(2, Blue)};
  palette.PatternToolItems = {{{2}, Red, nullptr}, {{3}, Red, nullptr}};
  palette.IndexesSequence = {3, 1, 2};
  return {{{ToolType::Brush, defaultId, palette}, {ToolType::Fill, defaultId, palette}}};
}

struct Pack : IColorDataProvider {
  ToolColorData first = Colors(1), second = Colors(2);
  const ToolColorData* current = &first;
  const ToolColorData& GetData() const override { return *current; }
};

class ToolChoiceTests : public testing::Test {
 protected:
  Engine::Run run_;
  Pack pack_;
  ShineToolAssetsConfigurationProvider assets_{{}, {}, {}};
  SceneTransition::ProjectSceneTransitionSettings transitions_;
  SceneObject root_{"Screens"};
  SceneTransition::LoadingScreenLoader loader_{root_};
  SceneTransition::SceneTransitionService transition_{transitions_, loader_, nullptr};
  ShineToolDataProvider shines_{assets_, transition_};
  ToolItemProvider items_{pack_, shines_};
  ToolVisualData visuals_;
  ToolDataHolder holder_{pack_, items_, visuals_, shines_};
};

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
