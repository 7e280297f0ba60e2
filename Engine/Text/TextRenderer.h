#pragma once
#include "Graphics/Renderer.h"
#include "Text/TextBlock.h"

namespace Engine {

// A text in the world. Its style's sizes and its box are in units, the box around the object's place.
class TextRenderer : public Renderer, public TextBlock {
 public:
  TextRenderer();

  Shared<Material> material;  // none: the common one
  MaskInteraction mask = MaskInteraction::None;

  Rect Bounds() const override;
  void AddTo(DrawList& list) override;

 private:
  float PixelsPerUnit() const;
};

}  // namespace Engine
