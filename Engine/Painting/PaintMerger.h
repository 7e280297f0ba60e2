#pragma once
#include "Painting/PaintQueue.h"

namespace Engine {

// Brings a queue's stamps to their surface, whose straight colours take the new ones without a dark fringe.
// Where a shader can read the pixel that it changes, that is one step. Elsewhere:
// 1. The stamps are gathered in a scratch picture, times their alpha.
// 2. That is merged into the surface once.
class PaintMerger {
 public:
  static PaintMerger& Current() { return OfRun<PaintMerger>(); }

  void Merge(PaintQueue& queue, const PixelArea& box, RenderTarget& surface);

 private:
  void MakeRoom(int width, int height);
  void MergeScratch(const PaintQueue& queue, const PixelArea& box, RenderTarget& surface);

  Shared<RenderTarget> scratch_;
  Shared<Texture> before_;
  Shared<Material> material_;
  DrawList list_;
};

}  // namespace Engine
