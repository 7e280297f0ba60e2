#include "Workshop/Compute/ComputeBrushes.h"

#include <algorithm>

#include "App/Tools/Brushes/Tool.h"
#include "UI/Image.h"
#include "Workshop/Compute/LineStrokeProcessor.h"

namespace Workshop {
namespace {

using namespace App::Tools;

struct ComputeBrush {
  ToolType type = ToolType::Brush;
  float radius = 0.03f;
  const char* tip = "TipRoundHard";
};

void Build(SceneObject& object, const ComputeBrush& brush) {
  object.SetActive(false);
  object.AddComponent<HitScreen>();
  auto& painter = object.AddComponent<InterpolatingPainter>();
  painter.brushRadius = brush.radius;
  painter.brushShapeTexture = UI::SpriteNamed(std::string("Tools/") + brush.tip)->GetTexture();
  object.AddComponent<LineStrokeProcessor>();
  object.AddComponent<Tool>().type = brush.type;
}

}  // namespace

BrushSet MakeComputeBrushes() {
  constexpr ComputeBrush Brushes[] = {{ToolType::DrawMarker},
                                      {ToolType::Brush, 0.032f},
                                      {ToolType::Marker, 0.03f, "TipMarker"},
                                      {ToolType::Pencil, 0.014f, "TipPencil"}};
  BrushSet set = MakeDefaultBrushes();
  for (const ComputeBrush& brush : Brushes)
    std::ranges::find(set.tools, NameOf(brush.type), &BrushSet::Template::name)->build =
        [brush](SceneObject& object) { Build(object, brush); };
  return set;
}

}  // namespace Workshop
