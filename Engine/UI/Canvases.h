#pragma once
#include <vector>

#include "Graphics/FrameRenderer.h"
#include "Graphics/Renderer.h"
#include "UI/Canvas.h"

namespace Engine::UI {

// The run's active canvases. Settles their layouts in each frame's Layout phase and draws those that are
// above the world, by order and age.
class Canvases : public Tracked {
 public:
  Canvases();
  static Canvases& Current();

  void Add(Canvas& canvas) { canvases_.push_back(&canvas); }
  void Remove(Canvas& canvas) { std::erase(canvases_, &canvas); }
  void Settle();

  Event<> followedScreen;

 private:
  void FollowScreen();
  void Draw(RenderTarget& target);

  std::vector<Canvas*> canvases_;
  DrawList list_;
};

// Draws a canvas among the things of the world.
class CanvasRenderer : public Renderer {
 public:
  Rect Bounds() const override { return RectOf(Object()).WorldBounds(); }
  void AddTo(DrawList& list) override;
};

}  // namespace Engine::UI
