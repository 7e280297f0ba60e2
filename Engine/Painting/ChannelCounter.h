#pragma once
#include <vector>

#include "Painting/PaintableTexture.h"

namespace Engine {

// Counts the pixels of the PaintableTexture on its object whose alpha is at least a half, among those that
// the surface's local mask lets through. Only what changed is counted again, on the graphics device.
class ChannelCounter : public Component {
 public:
  bool isSynchronous = false;  // exact whenever it is asked; otherwise it may be late by a frame

  int CountA();
  int Total();
  float RatioA();  // the share of CountA in Total; 0 if Total is 0

  void CountAnew() { dirty_ = Everything; }  // after the sprite changed

  Event<> onUpdated;  // every frame while it is enabled

  void OnCreated() override;
  void OnEnabled() override;
  void OnUpdate() override;
  void OnDisabled() override;

 private:
  static constexpr PixelArea Everything{0, 0, 1 << 20, 1 << 20};
  static constexpr int BlockSize = 32;
  struct Block {
    int count = 0, total = 0;
  };

  void Include(const PixelArea& box) { dirty_ = dirty_.Including(box); }
  void CountNow();
  void FitToSurface();
  void Start();
  void Finish();
  void Replace(Block& block, Block by);

  Ref<PaintableTexture> surface_;
  PixelArea dirty_ = Everything;
  PixelArea running_;  // blocks being counted
  Shared<RenderTarget> sums_;
  std::vector<Block> blocks_;
  int count_ = 0, total_ = 0;
  DrawList list_;
  Shared<Material> material_;
};

}  // namespace Engine
