#include "Painting/PaintShaders.h"

namespace Engine {
namespace {

// How paint, a colour times its strength, changes a pixel. Where the sprite's own shape is soft the paint is
// as soft in the end, however often one paints there. Clear pixels beside it take its hue: a scaled picture
// mixes them with the edge, which would turn dark. A line comes in pieces, frame by frame: where their soft
// edges lie over each other, the same opaque paint doesn't add up.
constexpr const char* MergeFunction = R"(
#ifdef LOCAL_MASK
uniform sampler2D _LocalMask;
#endif
uniform sampler2D _InitialTex;
uniform vec4 _InitialColor;
uniform float _Alpha, _IsOpaque;
#ifdef READS_TARGET
const float Rounding = 0.0;
#else
const float Rounding = 0.003;  // of paint that was gathered in 8 bits
#endif
vec4 Merge(vec4 paint, vec4 before, vec2 spot, vec3 hue) {
  float limit = 1.0;
#ifdef LOCAL_MASK
  limit = texture(_LocalMask, spot).a;
  if (limit == 0.0) return before;
#endif
  float rest = before.a * (1.0 - paint.a);
#ifdef INITIAL
  vec4 initial = texture(_InitialTex, spot) * _InitialColor;
  vec4 added = vec4(initial.rgb * initial.a, initial.a) * paint.a;
  hue = before.rgb;
#else
  vec4 added = paint * _Alpha;
  vec3 change = abs(before.rgb * paint.a - paint.rgb);
  bool isSamePaint = max(change.r, max(change.g, change.b)) < 0.006 * paint.a + Rounding;
  if (isSamePaint && paint.a > 0.0 && _IsOpaque * _Alpha == 1.0)
    return vec4(before.rgb, max(before.a, min(paint.a, limit)));
#endif
  float alpha = added.a + rest;
  if (paint.a == 0.0 || alpha == 0.0)
    return vec4(before.a == 0.0 && _Alpha > 0.0 ? hue : before.rgb, min(before.a, alpha));
  return vec4((added.rgb + before.rgb * rest) / alpha, min(alpha, max(limit, before.a)));
}
)";

// A round tip's edge is one pixel soft. Pixels farther out than Room (PaintQueue.cpp) stay as they are, hue
// and all: undo doesn't know of them. PaintInMemory.cpp does the same for plain paint.
constexpr const char* StampSource = R"(
uniform sampler2D _TileTex;
uniform sampler2D _MaskTex;
uniform vec4 _ToTileX, _ToTileY, _ToMaskX, _ToMaskY;
uniform vec4 _PixelSize;
void main() {
  vec3 paint = color.rgb;
  float strength = color.a;
#ifdef SHAPE
  strength *= texture(_MainTex, uv).a;
#else
#ifdef STRETCHED
  vec2 outwards = uv / max(length(uv), 1e-6);
  float pixel = max(length(vec2(dot(outwards, dFdx(uv)), dot(outwards, dFdy(uv)))), 1e-6);
#else
  float pixel = length(vec2(dFdx(uv.y), dFdy(uv.y)));
#endif
  float inside = (1.0 - length(uv)) / pixel;
#ifdef READS_TARGET
  if (inside < -1.45) return;
#endif
  strength *= clamp(inside + 0.5, 0.0, 1.0);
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
#ifdef READS_TARGET
  fragment = Merge(vec4(paint * strength, strength), fragment, place * _PixelSize.xy, paint);
#else
  fragment = vec4(paint * strength, strength);
#endif
}
)";

constexpr const char* MergeSource = R"(
uniform sampler2D _Before;
vec3 HueBeside(ivec2 pixel, vec3 otherwise) {
  ivec2 last = textureSize(_MainTex, 0) - 1;
  vec4 sum = vec4(0.0);
  for (int i = 0; i < 9; ++i)
    sum += texelFetch(_MainTex, clamp(pixel + ivec2(i % 3, i / 3) - 1, ivec2(0), last), 0);
  return sum.a > 0.0 ? sum.rgb / sum.a : otherwise;
}
void main() {
  ivec2 pixel = ivec2(gl_FragCoord.xy);
  vec4 before = texelFetch(_Before, pixel, 0), paint = texelFetch(_MainTex, pixel, 0);
  bool isClear = before.a + paint.a == 0.0;
  fragment = Merge(paint, before, uv, isClear ? HueBeside(pixel, before.rgb) : before.rgb);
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

std::string Defines(const PaintShaders::Options& options) {
  std::string text = options.isDirect ? Shader::ReadsTarget : "";
  const auto add = [&](const char* name, bool isOn) {
    if (isOn) text += std::string("#define ") + name + "\n";
  };
  add("SHAPE", options.hasShape);
  add("TILE", options.hasTile);
  add("MASK", options.hasMask);
  add("LOCAL_MASK", options.hasLocalMask);
  add("INITIAL", options.bringsBackInitial);
  add("STRETCHED", options.isStretched);
  return text;
}

const Shared<Shader>& Get(const std::string& kind, const PaintShaders::Options& options,
                          const std::string& source) {
  const std::string defines = Defines(options), name = kind + " " + defines;
  Shaders& shaders = Shaders::Current();
  if (!shaders.IsDefined(name)) shaders.Define(name, defines + source);
  return shaders.Get(name);
}

}  // namespace

const Shared<Shader>& PaintShaders::Stamp(const Options& options) {
  return Get("Paint stamp", options, (options.isDirect ? MergeFunction : std::string()) + StampSource);
}

const Shared<Shader>& PaintShaders::Merge(const Options& options) {
  return Get("Paint merge", options, std::string(MergeFunction) + MergeSource);
}

PaintShaders::PaintShaders() {
  Shaders& shaders = Shaders::Current();
  shaders.Define(Count, CountSource);
}

}  // namespace Engine
