#pragma once
#include <deque>

#include "Core/Curve.h"
#include "Graphics/Renderer.h"

namespace Engine {

// A ribbon along the way that its object took.
class TrailRenderer : public Renderer {
 public:
  float lifetime = 0.5f;                  // seconds until a point of the way is forgotten
  float width = 0.2f;                     // units
  float pointSpacing = 0.1f;              // units
  Curve widthAlong = Curve::Constant(1);  // from the object, 0, to the end, 1
  Gradient colorAlong = White;
  bool isEmitting = true;
  Shared<Material> material;

  void Clear() { points_.clear(); }
  bool IsEmpty() const { return points_.empty(); }

  void OnLateUpdate() override;
  void OnDisabled() override;
  Rect Bounds() const override;
  void AddTo(DrawList& list) override;

 private:
  struct Point {
    Vec2 place;
    double time = 0;
  };
  Vec2 SideAt(std::size_t index) const;

  std::deque<Point> points_;  // the newest first
};

}  // namespace Engine
