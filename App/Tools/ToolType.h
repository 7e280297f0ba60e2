#pragma once
#include <string>
#include <vector>

namespace App::Tools {

// Statistics and pictures know the tools by their names, which ToolType.cpp lists in the order of these
// numbers.
enum class ToolType {
  DrawMarker = 0,  // this, DrawShine and DrawPattern belong to the drawing stage, which sets their size
  Brush = 1,
  Eraser = 2,
  Fill = 3,
  Marker = 4,
  Pattern = 5,
  Pencil = 6,
  Shine = 7,
  DrawShine = 8,
  DrawPattern = 9,
};

std::string NameOf(ToolType type);

constexpr bool IsShine(ToolType type) { return type == ToolType::Shine || type == ToolType::DrawShine; }
constexpr bool IsOfDrawingStage(ToolType type) {
  return type == ToolType::DrawMarker || type == ToolType::DrawShine || type == ToolType::DrawPattern;
}

// The tools that a game offers.
struct GameToolsSetup {
  std::vector<ToolType> toolTypes;
  bool Has(ToolType type) const;
  static GameToolsSetup All();
};

// Which of the two shelves is out.
enum class ToolsState { None = 0, Drawing = 1, Coloring = 2 };

}  // namespace App::Tools
