#pragma once
#include <vector>

#include "Core/Event.h"
#include "Graphics/FrameTarget.h"

namespace Engine {

class Camera;

// Draws every frame into a picture of its own, then shows that:
// 1. the cameras without a target of their own, by depth;
// 2. Overlays: the interface above them, in screen pixels.
// What they draw with must live until the frame was shown.
class FrameRenderer : public Tracked {
 public:
  FrameRenderer();
  static FrameRenderer& Current();

  Event<RenderTarget&> overlays;
  // Before any camera looks, also in mid-frame: what was put off has to be done now.
  Event<> beforeCamera;

  bool isSeen = true;  // else the frame is only put together: drawing it is most of the work

  FrameTarget& Target() { return *target_; }
  Image ReadFrame() const { return target_->GetTexture()->Read(); }  // the last one

  void Add(Camera& camera);
  void Remove(Camera& camera);
  Camera* MainCamera() const;  // the first active one that is marked so

 private:
  void DrawFrame();
  void DrawCameras();
  bool FinishPicture();  // whether it may have changed

  Shared<FrameTarget> target_;
  std::vector<Camera*> cameras_;
};

}  // namespace Engine
