#pragma once
#include "App/Tools/Brushes/ClosedArea.h"
#include "Graphics/SpriteRenderer.h"
#include "Painting/PaintableTexture.h"
#include "Painting/Painter.h"

namespace App::Tools {

// For pages without regions of their own: what buckets pour lies on the paper, under the child's strokes and
// under printed lines, so that no filling takes anything from them. On the object of a surface that only the
// rubber reaches besides. A press of the bucket:
// 1. An area grows from the place that is meant (MeantBy), and from where the mirrors have that, up to the
//    next lines (ClosedArea).
// 2. A line that was meant changes its colour where it is, but under printed lines, so that these are seen
//    again. Broad strokes leave their surface: what the child draws on them later is then on paper, too.
// 3. The paper takes the paint there, and some way under the lines around (ReachUnderLines).
class BucketPaper : public Component {
 public:
  Required<PaintableTexture> strokes{*this, "strokes"};
  Ref<SpriteRenderer> print;  // lines that the page came with

  void Pour(Vec2 place, Color color, const Texture* tile);  // that is repeated in the colour, if there is one
  void Rehearse() { ReadPage(); }                           // the first time takes longer

 private:
  PaintableTexture& Surface() const { return Object().Get<PaintableTexture>(); }
  Affine ToPixels() const;  // from the world
  PagePixels ReadPage();
  ClosedArea FindArea(Vec2 place, PagePixels& page) const;

  Bytes _printed;
};

// Pours paint into the whole page, or into a closed area where there is paper for that.
class BucketPainter : public SpherePainter {
 public:
  void HandleHitPoint(const PaintHit& hit) override;
};

}  // namespace App::Tools
