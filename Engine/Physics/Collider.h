#pragma once
#include "Physics/Outline.h"
#include "Scene/Component.h"

namespace Engine {

// A shape in the plane that touches and rays can hit. Switching it, moving it or changing it counts from the
// next query on.
class Collider : public Component {
 public:
  // For surfaces that only a look through the camera finds: overlap queries and pointers pass them by.
  bool isOnlyForCameraRays = false;

  Vec2 Offset() const { return offset_; }
  void SetOffset(Vec2 offset);

  // Both false while it is off.
  bool Contains(Vec2 worldPoint) const { return Touches(worldPoint, 0); }
  bool Touches(Vec2 worldCenter, float worldRadius) const;
  Rect WorldBounds() const;

  void OnCreated() final;
  void OnDestroyed() final;

 protected:
  virtual Outline Shape() const = 0;          // around the offset, in the object's units
  virtual float Margin() const { return 0; }  // grows the shape on every side
  void ShapeChanged() { seenVersion_ = 0; }

 private:
  friend class Physics;
  void Refresh() const;

  Vec2 offset_;
  mutable std::uint32_t seenVersion_ = 0;
  mutable Outline worldShape_;
  mutable float worldMargin_ = 0;
  mutable Rect worldBounds_;  // without the margin
};

class BoxCollider : public Collider {
 public:
  Vec2 Size() const { return size_; }
  void SetSize(Vec2 size);

 private:
  Outline Shape() const override;
  Vec2 size_{1, 1};
};

class CircleCollider : public Collider {
 public:
  float Radius() const { return radius_; }
  void SetRadius(float radius);

 private:
  Outline Shape() const override { return {{{Vec2{}}}}; }
  float Margin() const override { return radius_; }
  float radius_ = 0.5f;
};

class PolygonCollider : public Collider {
 public:
  const Outline& Rings() const { return rings_; }
  void SetRings(Outline rings);
  // Traced from a picture that is shown at this scale with its pivot, 0 to 1, at the object's place.
  void SetPicture(const AlphaImage& image, Vec2 pivot = {0.5f, 0.5f}, float pixelsPerUnit = 100);

 private:
  Outline Shape() const override { return rings_; }
  Outline rings_;
};

}  // namespace Engine
