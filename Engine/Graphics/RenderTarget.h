#pragma once
#include "Graphics/Texture.h"

namespace Engine {

// Something to draw into: a texture, with a stencil for masks.
class RenderTarget : public Tracked {
 public:
  RenderTarget(int width, int height) : RenderTarget(MakeShared<Texture>(width, height)) {}
  explicit RenderTarget(Shared<Texture> texture) : texture_(std::move(texture)) {}

  const Shared<Texture>& GetTexture() const { return texture_; }
  int Width() const { return texture_->Width(); }
  int Height() const { return texture_->Height(); }
  Vec2 Size() const { return texture_->Size(); }

  void Clear(Color color);
  void ClearStencil();
  // What is drawn from now on goes here, also when the texture was resized meanwhile.
  void Bind();
  GLuint Framebuffer();

 private:
  void Attach();

  Shared<Texture> texture_;
  GLuint attached_ = 0;
  GlObject stencil_, framebuffer_;
};

}  // namespace Engine
