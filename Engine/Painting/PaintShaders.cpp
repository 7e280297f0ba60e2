#include "Painting/PaintShaders.h"

namespace Engine {
namespace {

// Colours leave it times their strength. A round tip's edge is one pixel soft.
constexpr const char* StampSource = R"(
uniform sampler2D _TileTex;
uniform sampler2D _MaskTex;
uniform vec4 _ToTileX, _ToTileY, _ToMaskX, _ToMaskY;
void main() {
  vec3 paint = color.rgb;
  float strength = color.a;
#ifdef SHAPE
  strength *= texture(_MainTex, uv).a;
#else
  float pixel = length(vec2(dFdx(uv.y), dFdy(uv.y)));
  strength *= clamp((1.0 - length(uv)) / pixel + 0.5, 0.0, 1.0);
#endif
#ifdef TILE
  vec3 at = vec3(place, 1.0);
  vec4 tile = texture(_TileTex, vec2(dot(_ToTileX.xyz, at), dot(_ToTileY.xyz, at)));
  paint *= tile.rgb;
  strength *= tile.a;
#endif
#ifdef MASK
  vec3 spot = vec3(place, 1.0);
  vec2 inMask = vec2(dot(_ToMaskX.xyz, spot), dot(_ToMaskY.xyz, spot));
  bool isInside = all(greaterThanEqual(inMask, vec2(0.0))) && all(lessThanEqual(inMask, vec2(1.0)));
  strength *= isInside ? texture(_MaskTex, inMask).a : 0.0;
#endif
  fragment = vec4(paint * strength, strength);
}
)";

constexpr const char* MergeSource = R"(
uniform sampler2D _Before;
uniform sampler2D _LocalMask;
uniform sampler2D _InitialTex;
uniform vec4 _InitialColor;
uniform float _Alpha;
void main() {
  ivec2 pixel = ivec2(gl_FragCoord.xy);
  vec4 paint = texelFetch(_MainTex, pixel, 0);
  vec4 before = texelFetch(_Before, pixel, 0);
#ifdef LOCAL_MASK
  paint *= texture(_LocalMask, uv).a;
#endif
  float rest = before.a * (1.0 - paint.a);
#ifdef INITIAL
  vec4 initial = texture(_InitialTex, uv) * _InitialColor;
  vec4 added = vec4(initial.rgb * initial.a, initial.a) * paint.a;
#else
  vec4 added = paint * _Alpha;
#endif
  float alpha = added.a + rest;
  fragment = paint.a == 0.0 || alpha == 0.0
      ? vec4(before.rgb, min(before.a, alpha))
      : vec4((added.rgb + before.rgb * rest) / alpha, alpha);
}
)";

constexpr const char* PaintedSource = R"(
uniform sampler2D _PaintTex;
uniform vec4 _PaintArea;
void main() {
  fragment = texture(_PaintTex, (uv - _PaintArea.xy) * _PaintArea.zw) * color;
#ifdef HOLES
  fragment.a *= texture(_MainTex, uv).a;
#endif
}
)";

// One pixel out for each block of 32 x 32: covered pixels, then all that the mask lets through, two bytes
// each.
constexpr const char* CountSource = R"(
uniform sampler2D _LocalMask;
void main() {
  ivec2 size = textureSize(_MainTex, 0);
  ivec2 first = ivec2(gl_FragCoord.xy) * 32;
  ivec2 end = min(first + 32, size);
  int covered = 0, total = 0;
  for (int y = first.y; y < end.y; ++y)
    for (int x = first.x; x < end.x; ++x) {
      if (texture(_LocalMask, (vec2(x, y) + 0.5) / vec2(size)).a < 0.5) continue;
      ++total;
      if (texelFetch(_MainTex, ivec2(x, y), 0).a >= 0.5) ++covered;
    }
  fragment = vec4(covered >> 8, covered & 255, total >> 8, total & 255) / 255.0;
}
)";

std::string With(const char* source, std::initializer_list<std::pair<const char*, bool>> options) {
  std::string text;
  for (const auto& [name, isOn] : options)
    if (isOn) text += std::string("#define ") + name + "\n";
  return text + source;
}

}  // namespace

std::string PaintShaders::Stamp(bool hasShape, bool hasTile, bool hasMask) {
  return std::string("PaintStamp") + (hasShape ? "Shape" : "") + (hasTile ? "Tile" : "") +
         (hasMask ? "Mask" : "");
}

std::string PaintShaders::Merge(PaintBlend blend, bool hasLocalMask) {
  return std::string(blend == PaintBlend::Initial ? "PaintRestore" : "PaintMerge") +
         (hasLocalMask ? "Mask" : "");
}

PaintShaders::PaintShaders() {
  Shaders& shaders = Shaders::Current();
  for (const bool shape : {false, true})
    for (const bool tile : {false, true})
      for (const bool mask : {false, true})
        shaders.Define(Stamp(shape, tile, mask),
                       With(StampSource, {{"SHAPE", shape}, {"TILE", tile}, {"MASK", mask}}));
  for (const PaintBlend blend : {PaintBlend::Normal, PaintBlend::Initial})
    for (const bool mask : {false, true})
      shaders.Define(Merge(blend, mask),
                     With(MergeSource, {{"INITIAL", blend == PaintBlend::Initial}, {"LOCAL_MASK", mask}}));
  shaders.Define(Painted, With(PaintedSource, {{"HOLES", true}}));
  shaders.Define(PaintedOpaque, PaintedSource);
  shaders.Define(Count, CountSource);
}

}  // namespace Engine
