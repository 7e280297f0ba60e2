#include "Workshop/Compute/PaintShader.h"

namespace Workshop {
namespace {

constexpr const char* NormalKernel = R"(#version 310 es
precision highp float;
precision highp image2D;
layout(local_size_x = 8, local_size_y = 8) in;
layout(rgba8, binding = 0) readonly uniform image2D Source;
layout(rgba8, binding = 1) writeonly uniform image2D Destination;
layout(binding = 0) uniform sampler2D _BrushShape;
layout(binding = 1) uniform sampler2D _WorldMask;
layout(std430, binding = 0) readonly buffer paramsBuffer {
  float canvasSize[2], dispatchOffset[2], pointUV[2], pointRadius, pointColor[4], pointRadiusSq, pointOpacity;
  float paintToMask[16], rotation[2];
  int enableMask, isLocalMask;
  float objectScale[2];
};

float Tip(vec2 pixel, vec2 size) {
  float radius = pointRadius * size.x;
  if (radius <= 0.0) return 0.0;
  vec2 away = (pixel + 0.5 - vec2(pointUV[0], pointUV[1]) * size) / radius;
  // objectScale is that of a square canvas.
  away.y *= objectScale[1] / max(objectScale[0], 0.0001) * size.x / size.y;
  vec2 turned = vec2(rotation[0] * away.x + rotation[1] * away.y, rotation[0] * away.y - rotation[1] * away.x);
  if (any(greaterThan(abs(turned), vec2(1.0)))) return 0.0;
  return textureLod(_BrushShape, turned * 0.5 + 0.5, 0.0).a;
}

float Mask(vec2 uv) {
  if (enableMask == 0) return 1.0;
  vec2 place = vec2(paintToMask[0] * uv.x + paintToMask[4] * uv.y + paintToMask[12],
                    paintToMask[1] * uv.x + paintToMask[5] * uv.y + paintToMask[13]);
  if (isLocalMask == 0 && (any(lessThan(place, vec2(0.0))) || any(greaterThan(place, vec2(1.0))))) return 0.0;
  return textureLod(_WorldMask, place, 0.0).a;
}

void main() {
  vec2 size = vec2(canvasSize[0], canvasSize[1]);
  vec2 pixel = vec2(dispatchOffset[0], dispatchOffset[1]) + vec2(gl_GlobalInvocationID.xy);
  if (any(greaterThanEqual(pixel, size))) return;
  vec4 below = imageLoad(Source, ivec2(pixel));
  float paint = pointColor[3] * pointOpacity * Tip(pixel, size) * Mask((pixel + 0.5) / size);
  float alpha = paint + below.a * (1.0 - paint);
  vec3 color = vec3(pointColor[0], pointColor[1], pointColor[2]);
  vec3 mixed = paint > 0.0 ? (color * paint + below.rgb * below.a * (1.0 - paint)) / alpha : below.rgb;
  imageStore(Destination, ivec2(pixel), vec4(mixed, alpha));
}
)";

}  // namespace

Engine::Shared<Engine::ComputeShader> MakePaintShader() {
  return Engine::MakeShared<Engine::ComputeShader>(
      "Paint", std::map<std::string, std::string>{{BlendModeDefinition().kernelName, NormalKernel}});
}

}  // namespace Workshop
