#include "Text/TextRenderer.h"

#include <cmath>

#include "Graphics/Camera.h"
#include "Text/DrawText.h"

namespace Engine {

TextRenderer::TextRenderer() {
  SetStyle({.size = 0.36f, .minSize = 0.1f, .maxSize = 1});
  SetBox({-2, -0.5f, 4, 1});
}

// The text may stand out of its box, its outline out of the text.
Rect TextRenderer::Bounds() const {
  const TextLayout& layout = Layout();
  const Rect written =
      Rect::Around(Box().Center(), Box().Size() + (layout.size + Vec2{1, 1} * layout.fontSize) * 2);
  return Place().ToWorld().BoundsOf(written);
}

// In wide steps, so that a camera that zooms doesn't have the glyphs drawn anew in each frame.
float TextRenderer::PixelsPerUnit() const {
  const Camera* camera = Camera::Main();
  if (!camera || camera->size <= 0) return 100;
  const float scale = std::sqrt(std::abs(Place().ToWorld().Determinant()));
  const float exact = scale * camera->PixelSize().y / (2 * camera->size);
  return exact > 0 ? std::exp2(std::ceil(std::log2(exact) * 4) / 4) : 100;
}

void TextRenderer::AddTo(DrawList& list) {
  DrawText(list, *this, Place().ToWorld(), PixelsPerUnit(), White, {nullptr, material.Get(), mask});
}

}  // namespace Engine
