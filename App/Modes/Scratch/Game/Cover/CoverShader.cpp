#include "App/Modes/Scratch/Game/Cover/CoverShader.h"

namespace App::Scratch {
namespace {

using namespace Engine;

constexpr const char *Cover = "ScratchCover", *Glow = "ScratchGlow";

constexpr const char* CoverSource = R"(
uniform sampler2D _PaintTex;
uniform vec4 _PaintArea;
uniform vec4 _OutlineColor;
uniform float _FadeAmount;
float Grain(vec2 at) {
  return 0.5 + 0.25 * (sin(at.x * 9.0 + 2.5 * sin(at.y * 5.0)) + sin(at.y * 11.0 + 2.5 * sin(at.x * 7.0)));
}
void main() {
  float left = texture(_PaintTex, (uv - _PaintArea.xy) * _PaintArea.zw).a;
  float grain = Grain(place);
  float thickness = left - mix(0.3, 1.1, _FadeAmount) - 0.35 * grain;
  vec3 paint = mix(_OutlineColor.rgb, color.rgb * (0.93 + 0.09 * grain), smoothstep(0.1, 0.14, thickness));
  fragment = vec4(paint, color.a * smoothstep(0.0, 0.04, thickness));
}
)";

constexpr const char* GlowSource = R"(
void main() {
  float along = 0.35 * place.x + 0.25 * place.y + 0.4 * sin(0.5 * place.x);
  vec3 rainbow = 0.5 + 0.5 * cos(along + vec3(0.0, 2.1, 4.2));
  fragment = vec4(mix(vec3(1.0), rainbow, 0.42), color.a);
}
)";

Shared<Material> MakeMaterial(const char* name, const char* source) {
  Shaders& shaders = Shaders::Current();
  if (!shaders.IsDefined(name)) shaders.Define(name, source);
  return MakeShared<Material>(name);
}

}  // namespace

Shared<Material> MakeCoverMaterial() { return MakeMaterial(Cover, CoverSource); }
Shared<Material> MakeGlowMaterial() { return MakeMaterial(Glow, GlowSource); }

}  // namespace App::Scratch
