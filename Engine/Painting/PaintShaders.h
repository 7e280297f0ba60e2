#pragma once
#include "Graphics/Material.h"
#include "Painting/PaintCommand.h"

namespace Engine {

// What painting draws with, by name in the run's Shaders.
//
// A sprite's own shader can show the paint on it, too: PaintableTexture::Show sets "_PaintTex" and
// "_PaintArea", so that the paint's pixel is
//   texture(_PaintTex, (uv - _PaintArea.xy) * _PaintArea.zw)
struct PaintShaders {
  static constexpr const char* Painted = "Painted";              // the paint, within the sprite's alpha
  static constexpr const char* PaintedOpaque = "PaintedOpaque";  // the same for sprites without holes
  static constexpr const char* Count = "PaintCount";

  static std::string Stamp(bool hasShape, bool hasTile, bool hasMask);
  static std::string Merge(PaintBlend blend, bool hasLocalMask);

  PaintShaders();
  static void Define() { OfRun<PaintShaders>(); }
};

}  // namespace Engine
