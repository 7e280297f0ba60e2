#pragma once
#include "Workshop/Compute/ComputePainter.h"

namespace Workshop {

// Joins the points of a stroke on each canvas to lines of dabs.
class InterpolatingPainter : public ComputePainter {
 public:
  // The first point of a stroke only marks where it begins; one without pressure ends it.
  void AddStrokePoint(Engine::PaintableTexture& canvas, Engine::Vec2 uv, Engine::PaintCommand tip,
                      float pressure, int seed, Engine::Vec2 objectScale);
  void PaintLine(Engine::PaintableTexture& canvas, Engine::Vec2 uvStart, Engine::Vec2 uvEnd,
                 const Engine::PaintCommand& tip, Engine::Vec2 objectScale);
  void SignalPenUp() { _lastPoints.clear(); }

 private:
  struct LastPoint {
    Engine::Ref<Engine::PaintableTexture> canvas;
    Engine::Vec2 uv;
  };
  std::vector<LastPoint> _lastPoints;
};

}  // namespace Workshop
