#pragma once
#include "Painting/PaintQueue.h"

namespace Engine {

// Brings a queue's stamps to their surface:
// 1. They are gathered in a scratch picture, times their alpha.
// 2. That is merged into the surface once, whose straight colours take the new ones without a dark fringe.
class PaintMerger {
 public:
  struct Surface {
    RenderTarget& target;
    Shared<Texture> localMask;
    Shared<Texture> initialTexture;
    Color initialColor;
  };
  static PaintMerger& Current() { return OfRun<PaintMerger>(); }

  void Merge(PaintQueue& queue, const PixelBox& box, const Surface& surface);

 private:
  void MakeRoom(int width, int height);
  Material& MaterialFor(const PaintQueue::Kind& kind, const Surface& surface);

  Shared<RenderTarget> scratch_;
  Shared<Texture> before_;
  Shared<Material> material_;
  DrawList list_;
};

}  // namespace Engine
