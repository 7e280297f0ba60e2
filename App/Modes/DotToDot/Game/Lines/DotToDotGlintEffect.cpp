#include "App/Modes/DotToDot/Game/Lines/DotToDotGlintEffect.h"

#include <algorithm>

#include "Graphics/ShaderMaterial.h"

namespace App::DotToDot {
namespace {

constexpr const char* GlintSource = R"(
uniform vec4 _GrayColor;
uniform vec4 _StartPos;
uniform float _IsActive;
uniform float _GlintWidth;
uniform float _GlintOpacity;
uniform float _GlintDist;
void main() {
  float way = distance(place, _StartPos.xy) - _GlintDist;
  float reached = _IsActive * (1.0 - smoothstep(0.0, _GlintWidth, way));
  float light = _IsActive * _GlintOpacity * (1.0 - smoothstep(0.0, _GlintWidth, abs(way)));
  vec3 paint = mix(mix(_GrayColor.rgb, color.rgb, reached), vec3(1.0), light);
  fragment = vec4(paint, color.a * texture(_MainTex, uv).a);
}
)";

}  // namespace

void DotToDotGlintEffect::OnCreated() {
  _line = &Object().Get<SplineRenderer>();
  _material = MakeMaterial("DotToDotGlint", GlintSource);
  _material->SetColor(mainColor);
  _material->SetColor("_GrayColor", grayColor);
  _material->SetFloat("_GlintWidth", glintWidth);
  _material->SetFloat("_GlintOpacity", glintOpacity);
  _line->material = _material;
  ResetToGray();
}

void DotToDotGlintEffect::ResetToGray() { _material->SetFloat("_IsActive", 0); }

Task<> DotToDotGlintEffect::PlayGlintAnimation(CancellationToken token) {
  const float beyond = 1.5f * glintWidth;
  const Spline& spline = _line->spline;
  const Vec2 start = Place().WorldPoint(spline[0].position);
  const float length = Distance(start, Place().WorldPoint(spline[spline.Count() - 1].position));
  _material->SetVector("_StartPos", {start.x, start.y, 0, 0});
  _material->SetFloat("_IsActive", 1);
  const auto move = [this](float distance) { _material->SetFloat("_GlintDist", distance); };
  // The line bends meanwhile: some of it may get farther from the start than its end is.
  co_await AnimateBetween(*this, move, -beyond, 1.5f * length + beyond, animationDuration).End(token);
  move(1e3f);
}

}  // namespace App::DotToDot
