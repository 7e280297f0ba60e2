#pragma once
#include <gtest/gtest.h>

#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "App/Tools/ToolDataHolder.h"
#include "Core/Run.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"

namespace App::Tools {

constexpr Color Red{1, 0, 0, 1}, Blue{0, 0, 1, 1};

inline ToolPalette Plain(int id, Color color) { return {{id}, color, color, color, Black, 70}; }

// Brush and fill with the colours 1 and 2, and a pattern 3.
inline ToolColorData Colors(int defaultId) {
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

// Somebody with tools in hand.
class ToolsTest : public testing::Test {
 protected:
  ToolsTest() { Folders::Current().Use(folder_ / "files", folder_ / "cache"); }

  TempFolder folder_;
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

}  // namespace App::Tools
