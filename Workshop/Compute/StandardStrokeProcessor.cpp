#include "Workshop/Compute/StandardStrokeProcessor.h"

#include <algorithm>
#include <cmath>

#include "Scene/Scenes.h"
#include "Workshop/Compute/Stroke.h"

namespace Workshop {

using namespace Engine;

void StandardStrokeProcessor::OnStart() {
  if (!Painter()) SetEnabled(false);
}

ComputePainter* StandardStrokeProcessor::Painter() {
  if (!_computePainter) _computePainter = Scenes::Current().FindComponent<ComputePainter>();
  return _computePainter.Get();
}

void StandardStrokeProcessor::HandleHitLine(const PaintLineHit& hit) {
  ComputePainter* painter = Painter();
  if (!painter || hit.preview) return;
  BeginStroke(*painter);
  const float step = std::max(painter->brushRadius * stepSizeModifier, 1e-3f);
  const int steps = std::max(1, int(std::ceil(Distance(hit.position, hit.endPosition) / step)));
  for (int i = 0; i <= steps; ++i) {
    PaintCommand dab{.position = Lerp(hit.position, hit.endPosition, float(i) / float(steps)),
                     .radius = painter->brushRadius,
                     .color = painter->brushColor,
                     .opacity = painter->brushOpacity};
    painter->Modifiers().Apply(dab, hit.pressure, hit.preview, hit.seed + i);
    PaintDab(dab);
  }
}

void StandardStrokeProcessor::PaintDab(const PaintCommand& dab) {
  std::vector<PaintableSprite*> models;
  PaintableSprite::Overlapping(dab.position, INFINITY, layers, models);
  const PaintMask* mask = PaintMask::Find(dab.position, layers);
  for (const PaintableSprite* model : models)
    for (PaintableTexture* canvas : model->Textures(group)) {
      // A dab is measured in a canvas's pixels, so only the canvas tells how far it reaches in the world.
      const BrushParams brush = CalculateBrushParams(*canvas, dab.radius);
      const float reach = brush.uvRadius * std::max(brush.correctedScale.x, brush.correctedScale.y);
      Vec2 uv;
      if (!model->Touches(dab.position, reach) || !model->TryGetUV(dab.position, uv)) continue;
      _computePainter->SetMaskForCanvas(*canvas, MaskOf(*canvas, mask));
      _computePainter->AddPointToBatch(*canvas, uv, brush.uvRadius, dab.opacity, dab.color, dab.angle,
                                       brush.correctedScale);
    }
}

}  // namespace Workshop
