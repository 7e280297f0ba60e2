#pragma once
#include <optional>

#include "Graphics/Texture.h"

namespace Engine {

class PaintMask;

enum class PaintBlend {
  Normal,   // over what is there
  Replace,  // towards the colour with its alpha: a clear one erases
  Initial,  // back to what the surface was at first
};

// One stamp, in world units. The defaults make a white dot.
struct PaintCommand {
  Vec2 position;
  std::optional<Vec2> endPosition;  // of a round tip that is drawn out to a line
  float radius = 0.1f;
  Vec2 scale{1, 1};
  float angle = 0;  // degrees
  Color color = White;
  float opacity = 1;  // with 0 nothing is touched
  PaintBlend blend = PaintBlend::Normal;
  Shared<Texture> shape;  // the tip is its alpha; none: round with a sharp edge
  Shared<Texture> tile;   // repeated over the surface, times the colour
  float tileScale = 1;    // at 1 its pixels are as large as a sprite's
  Ref<PaintMask> mask;    // holds the paint in

  // Place puts the tip's square from -1 to 1 into the world; `mirror` leads from a stroke to its reflection.
  Affine mirror;
  Affine Place() const { return mirror * Affine::Of(position, angle, scale * radius); }
};

}  // namespace Engine
