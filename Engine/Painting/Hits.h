#pragma once
#include "Core/Event.h"
#include "Core/Maths.h"
#include "Core/Run.h"

namespace Engine {

// Where something wants to be painted, in the world. Hit components send them to all receivers on their
// object.
struct PaintHit {
  bool preview = false;
  int priority = 0;
  float pressure = 1;
  int seed = 0;  // the same for all hits of a stroke
  Vec2 position;
  float rotation = 0;
};
struct PaintLineHit : PaintHit {
  Vec2 endPosition;
  bool clip = false;  // goes on where the last one ended
};

struct IHitPointReceiver {
  virtual ~IHitPointReceiver() = default;
  virtual void HandleHitPoint(const PaintHit& hit) = 0;
};
struct IHitLineReceiver {
  virtual ~IHitLineReceiver() = default;
  virtual void HandleHitLine(const PaintLineHit& hit) = 0;
};

// Ends all strokes in progress, when the interface takes over.
struct PaintingInput {
  Event<> InputInterrupted;
  void InterruptInput() { InputInterrupted(); }
  static PaintingInput& Current() { return OfRun<PaintingInput>(); }
};

}  // namespace Engine
