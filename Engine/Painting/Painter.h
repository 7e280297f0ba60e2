#pragma once
#include "Painting/Hits.h"
#include "Painting/Modifiers.h"
#include "Painting/PaintableSprite.h"
#include "Scene/Layers.h"

namespace Engine {

// Turns the hits on its object into stamps on every surface that they reach. A line of a plain round tip is
// one smooth stroke; every other line is a row of stamps.
class Painter : public Component, public IHitPointReceiver, public IHitLineReceiver {
 public:
  Color color = White;
  float opacity = 1;
  float radius = 0.1f;  // world units
  PaintBlend blend = PaintBlend::Normal;
  Shared<Texture> tileTexture;
  float tileScale = 1;
  PaintModifiers modifiers;
  float spacing = 0.25f;  // of the radius, between the stamps of a line

  unsigned layers = Layer::Everything;
  int group = 0;
  Ref<PaintableSprite> targetModel;  // none: all that lie under the hit

  void HandleHitPoint(const PaintHit& hit) override;
  void HandleHitLine(const PaintLineHit& hit) override;

 protected:
  virtual PaintCommand Tip() const;        // at the origin
  static bool Begin(const PaintHit& hit);  // before it paints: false if it shouldn't

 private:
  bool IsPlainRound(const PaintCommand& tip) const;
  void Stamp(const PaintHit& hit, Vec2 position);
  void StampAlong(const PaintLineHit& hit);
  void Paint(const PaintCommand& command);
  void PaintCopy(const PaintCommand& command) const;

  float wayLeft_ = 0;  // until the next stamp of the stroke
  int stampsOfStroke_ = 0;
  std::vector<Affine> copies_;
};

// What tools can set on a painter, whatever its tip is and whatever it paints with.
struct ISpherePainter {
  virtual ~ISpherePainter() = default;
  virtual Color GetColor() const = 0;
  virtual void SetColor(Color color) = 0;
  virtual const Shared<Texture>& TileTexture() const = 0;
  virtual void SetTileTexture(Shared<Texture> texture) = 0;
  virtual PaintModifiers& Modifiers() = 0;
};

// Gives a painter of any kind what tools need to set.
template <class Base>
class DressedPainter : public Base, public ISpherePainter {
 public:
  Color GetColor() const override { return this->color; }
  void SetColor(Color value) override { this->color = value; }
  const Shared<Texture>& TileTexture() const override { return this->tileTexture; }
  void SetTileTexture(Shared<Texture> texture) override { this->tileTexture = std::move(texture); }
  PaintModifiers& Modifiers() override { return this->modifiers; }
};

class SpherePainter : public DressedPainter<Painter> {};

// Paints with a tip that has the shape of a texture.
class DecalPainter : public Painter {
 public:
  Shared<Texture> shape;
  Vec2 scale{1, 1};
  float angle = 0;

 protected:
  PaintCommand Tip() const override;
};

}  // namespace Engine
