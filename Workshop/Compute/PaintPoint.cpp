#include "Workshop/Compute/PaintPoint.h"

#include <cmath>

#include "Scene/SceneObject.h"

namespace Workshop {

using namespace Engine;

DispatchInfo::DispatchInfo(const PaintPoint& point, Vec2 textureSize) {
  constexpr int GroupSize = 8;
  const float radius = textureSize.x * point.radius;
  const PixelArea canvas{0, 0, int(textureSize.x), int(textureSize.y)};
  box = PixelArea::Covering(Rect::Around(textureSize * point.uv, {2 * radius, 2 * radius})).CutTo(canvas);
  isValid = !box.IsEmpty();
  if (!isValid) return;
  groupsX = (box.Width() + GroupSize - 1) / GroupSize;
  groupsY = (box.Height() + GroupSize - 1) / GroupSize;
}

BrushParams CalculateBrushParams(PaintableTexture& canvas, float baseRadius) {
  constexpr float PixelsPerRadius = 1024;
  return {baseRadius * PixelsPerRadius / float(canvas.Width()),
          canvas.Sprite()->Renderer()->Size() * canvas.Place().LocalScale()};
}

}  // namespace Workshop
