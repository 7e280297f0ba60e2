#pragma once
#include <span>

#include "Graphics/DrawData.h"
#include "Graphics/PixelArea.h"
#include "Graphics/RenderTarget.h"

namespace Engine {

// The pixels of the limit that a look may draw on. A pixel is inside when its centre is.
PixelArea ClipOf(const DrawData::Look& look, const ToPixels& toPixels, const PixelArea& limit);

// Brings draw data to the graphics device. Drawing the same again doesn't send it again.
class DrawOutput {
 public:
  bool mayRound = false;  // colours by a trifle, where that is quicker: see PlainPictures

  void Send(const DrawData& data);
  // What was sent. Nothing changes outside of the areas.
  void Draw(const DrawData& data, RenderTarget& target, const ToPixels& toPixels,
            std::span<const PixelArea> areas);

 private:
  void DescribeVertices();

  GlObject vertices_, corners_, layout_;
  std::size_t vertexRoom_ = 0, cornerRoom_ = 0;
};

}  // namespace Engine
