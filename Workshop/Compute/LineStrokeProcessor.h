#pragma once
#include "Painting/HitScreen.h"
#include "Painting/PaintMask.h"
#include "Painting/PaintMirror.h"
#include "Workshop/Compute/InterpolatingPainter.h"

namespace Workshop {

using ComputeMirror = Engine::PaintMirror;

// Paints the lines that a finger draws, and their reflections, with the InterpolatingPainter of its object.
class LineStrokeProcessor : public Engine::Component, public Engine::IHitLineReceiver {
 public:
  int group = 0;
  unsigned layers = Engine::Layer::Everything;
  bool enableMirroring = true;

  void HandleHitLine(const Engine::PaintLineHit& hit) override;
  static bool IsPositionInsideMask(Engine::Vec2 position, const Engine::PaintMask& mask);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void HandlePenUp();
  void PaintStroke(const Engine::PaintLineHit& stroke);
  void ProcessStrokeOnTexture(Engine::PaintableTexture& canvas, const Engine::PaintLineHit& stroke,
                              const Engine::PaintMask* mask);

  Engine::Ref<InterpolatingPainter> _strokePainter;
  Engine::Ref<Engine::HitScreen> _hitScreen;
};

}  // namespace Workshop
