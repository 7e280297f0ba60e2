#pragma once
#include "Graphics/Camera.h"
#include "Graphics/SpriteRenderer.h"
#include "Painting/PaintMask.h"
#include "Painting/Painter.h"

namespace App::Tools {

using namespace Engine;

// For pages without regions of their own: the bucket fills what the lines close off around the finger, as
// they are seen there. Belongs to the page's object.
class ClosedArea : public Component {
 public:
  Required<PaintMask> mask{*this, "mask"};
  Required<Camera> camera{*this, "camera"};  // for a look at the page
  Vec2 size;                                 // of the page
  Ref<SpriteRenderer> print;                 // lines that the page came with: nobody means to fill those

  void Close(Vec2 place);  // paint stays in that area, and in what the mirrors make of it
  void Open() { mask->SetEnabled(false); }
};

ClosedArea& AddClosedArea(SceneObject& page, Vec2 size, Camera& camera);

// Pours paint into the whole page, or into a closed area where the page knows some.
class BucketPainter : public SpherePainter {
 public:
  void HandleHitPoint(const PaintHit& hit) override;
};

}  // namespace App::Tools
