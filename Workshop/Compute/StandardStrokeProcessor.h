#pragma once
#include "Workshop/Compute/ComputePainter.h"

namespace Workshop {

// Turns hits into rows of dabs for the scene's ComputePainter; without one it is off.
class StandardStrokeProcessor : public Engine::Component,
                                public Engine::IHitPointReceiver,
                                public Engine::IHitLineReceiver {
 public:
  float stepSizeModifier = 0.5f;  // of the radius, between dabs
  int group = 0;
  unsigned layers = Engine::Layer::Everything;

  void HandleHitPoint(const Engine::PaintHit& hit) override { HandleHitLine({hit, hit.position}); }
  void HandleHitLine(const Engine::PaintLineHit& hit) override;

  void OnStart() override;

 private:
  ComputePainter* Painter();
  void PaintDab(const Engine::PaintCommand& dab);

  Engine::Ref<ComputePainter> _computePainter;
};

}  // namespace Workshop
