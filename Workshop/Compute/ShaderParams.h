#pragma once
#include <cstddef>
#include <cstdint>

#include "Core/Maths.h"

namespace Workshop {

// One dab for the painting kernels, laid out as they read it.
struct ShaderParams {
  Engine::Vec2 textureSize;
  Engine::Vec2 dispatchOffset;
  Engine::Vec2 pointUV;
  float pointRadius = 0;
  Engine::Color pointColor = Engine::Clear;
  float pointRadiusSq = 0;
  float pointOpacity = 0;
  float paintToMaskMatrix[16] = {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};  // column by column
  Engine::Vec2 pointRotationMatrix{1, 0};                                          // cosine, sine
  std::int32_t enableMask = 0;
  std::int32_t isLocalMask = 0;
  Engine::Vec2 objectScale;
};

namespace ComputeHelper {
constexpr std::size_t GetBufferSize() { return sizeof(ShaderParams); }
}  // namespace ComputeHelper
static_assert(ComputeHelper::GetBufferSize() == 140);

}  // namespace Workshop
