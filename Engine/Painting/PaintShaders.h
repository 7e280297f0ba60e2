#pragma once
#include "Graphics/Shader.h"
#include "Painting/PaintInMemory.h"

namespace Engine {

// What painting draws with.
//
// A sprite's own shader can show the paint on it, too: PaintableTexture::Show sets "_PaintTex" and
// "_PaintArea", so that the paint's pixel is
//   texture(_PaintTex, (uv - _PaintArea.xy) * _PaintArea.zw)
struct PaintShaders {
  static constexpr const char* Count = "PaintCount";

  // Ways to put paint on a surface.
  struct Options {
    bool hasShape = false, hasTile = false, hasMask = false;
    bool isDirect = false;  // onto the surface; otherwise gathered, to be merged later
    bool hasLocalMask = false, bringsBackInitial = false;
    bool isStretched = false;  // a round tip isn't round in pixels
  };
  static const Shared<Shader>& Stamp(const Options& options);
  static const Shared<Shader>& Merge(const Options& options);

  bool isDirect = Shader::CanReadTarget();
  bool paintsInMemory = CanPaintInMemory();  // what is small and plain

  PaintShaders();
  static PaintShaders& Current() { return OfRun<PaintShaders>(); }
};

}  // namespace Engine
