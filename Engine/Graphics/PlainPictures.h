#pragma once
#include "Core/Run.h"
#include "Graphics/DrawData.h"

namespace Engine {

// Mesa's software renderer (22.3, no longer 25) fills pictures several times as fast where the shader only
// reads their pixels:
// 1. PlainPictures finds those that need no more, and has that shader.
// 2. Textures lie in memory as screens want it, blue first (Texture::PixelOrder).
// 3. The frame has no stencil where nothing needs one (RenderTarget::LeaveStencil).
// 4. It takes a shader that multiplies by the corners' colour for as simple and draws rubbish, so `color`
//    doesn't look like that (FragmentStart in Shader.cpp).
// Scaled pictures come out up to 4 of 255 off, so only what moves is drawn so (FrameTarget).
class PlainPictures {
 public:
  static PlainPictures& Current() { return OfRun<PlainPictures>(); }

  // For a batch that would be drawn with that material; none when it needs more.
  const Material* PlainFor(const Material& material, const DrawData& data,
                           const DrawData::Batch& batch) const;

 private:
  Shared<Material> mixed_ = Make(Blend::Normal), opaque_ = Make(Blend::None);

  static Shared<Material> Make(Blend blend);
};

}  // namespace Engine
