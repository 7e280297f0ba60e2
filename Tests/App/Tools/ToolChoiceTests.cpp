#include <gmock/gmock.h>

#include <algorithm>

#include "App/Tools/Palettes/StandardPalettes.h"
#include "App/Tools/Shelf/ToolShelves.h"
#include "App/Tools/StandardTools.h"
#include "Graphics/Window.h"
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

std::vector<ToolType> ToolsOnShelves(const StandardTools& tools) {
  std::vector<ToolType> types = tools.shelf.defaultPreset.usedInstruments;
  const auto& drawing = ToolShelvesLayout().drawingTools.usedInstruments;
  types.insert(types.end(), drawing.begin(), drawing.end());
  return types;
}

TEST_F(ToolChoiceTests, EveryToolIsComplete) {
  WindowSettings::Current().headless = true;
  StandardTools tools;
  tools.registry.Initialize();
  const auto& colors = StandardPalettes::Current().tools.tools;
  const std::vector<ToolType> onShelves = ToolsOnShelves(tools);
  for (const ToolType type : onShelves) EXPECT_NO_THROW(NameOf(type));
  for (const ToolType type : GameToolsSetup::All().toolTypes) {
    const std::string name = NameOf(type);
    EXPECT_EQ(std::ranges::count(tools.brushes.tools, name, &BrushSet::Template::name), 1)
        << name << " has no brush";
    EXPECT_TRUE(colors.contains(type)) << name << " has no colours";
    EXPECT_TRUE(tools.registry.GetConfigFor(type)) << name << " has no sound";
    EXPECT_EQ(std::ranges::count(onShelves, type), 1) << name << " stands on no shelf";
  }
}

}  // namespace
}  // namespace App::Tools
