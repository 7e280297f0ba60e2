#include "Workshop/Compute/LineStrokeProcessor.h"

#include "Painting/PaintMirror.h"
#include "Workshop/Compute/Stroke.h"

namespace Workshop {

using namespace Engine;

void LineStrokeProcessor::OnEnabled() {
  _strokePainter = Object().GetComponent<InterpolatingPainter>();
  _hitScreen = Object().GetComponentInParents<HitScreen>();
  if (_hitScreen) _hitScreen->fingerUp.Add(*this, &LineStrokeProcessor::HandlePenUp);
}

void LineStrokeProcessor::OnDisabled() {
  if (_hitScreen) _hitScreen->fingerUp.Remove(*this, &LineStrokeProcessor::HandlePenUp);
}

void LineStrokeProcessor::HandlePenUp() {
  if (_strokePainter) _strokePainter->SignalPenUp();
}

void LineStrokeProcessor::HandleHitLine(const PaintLineHit& hit) {
  if (!_strokePainter || hit.preview || hit.pressure <= 0) return;
  BeginStroke(*_strokePainter);
  std::vector<Affine> copies{Affine()};
  if (enableMirroring) ComputeMirror::FindCopies(copies);
  for (const Affine& mirror : copies) {
    PaintLineHit copy = hit;
    copy.position = mirror.Point(hit.position);
    copy.endPosition = mirror.Point(hit.endPosition);
    PaintStroke(copy);
    _strokePainter->SignalPenUp();
  }
}

void LineStrokeProcessor::PaintStroke(const PaintLineHit& stroke) {
  constexpr float Margin = 0.1f;
  const Vec2 middle = Lerp(stroke.position, stroke.endPosition, 0.5f);
  std::vector<PaintableSprite*> models;
  PaintableSprite::Overlapping(middle, Distance(stroke.position, stroke.endPosition) / 2 + Margin, layers,
                               models);
  const PaintMask* mask = PaintMask::Find(middle, layers);
  if (mask && !IsPositionInsideMask(middle, *mask)) mask = nullptr;
  for (const PaintableSprite* model : models)
    for (PaintableTexture* canvas : model->Textures(group)) ProcessStrokeOnTexture(*canvas, stroke, mask);
}

bool LineStrokeProcessor::IsPositionInsideMask(Vec2 position, const PaintMask& mask) {
  const Vec2 place = mask.Place().LocalPoint(position);
  return std::abs(place.x) <= 0.5f / mask.stretch.x && std::abs(place.y) <= 0.5f * mask.stretch.y;
}

void LineStrokeProcessor::ProcessStrokeOnTexture(PaintableTexture& canvas, const PaintLineHit& stroke,
                                                 const PaintMask* mask) {
  Vec2 start, end;
  if (!canvas.Sprite()->TryGetUV(stroke.position, start) ||
      !canvas.Sprite()->TryGetUV(stroke.endPosition, end))
    return;
  _strokePainter->SetMaskForCanvas(canvas, MaskOf(canvas, mask));
  const BrushParams brush = CalculateBrushParams(canvas, _strokePainter->brushRadius);
  const PaintCommand tip{
      .radius = brush.uvRadius, .color = _strokePainter->brushColor, .opacity = _strokePainter->brushOpacity};
  for (const Vec2 uv : {start, end})
    _strokePainter->AddStrokePoint(canvas, uv, tip, stroke.pressure, stroke.seed, brush.correctedScale);
}

}  // namespace Workshop
