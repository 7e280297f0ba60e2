#pragma once
#include <span>

#include "App/Painting/Compute/PaintPoint.h"
#include "App/Painting/Compute/PaintShader.h"
#include "App/Painting/Compute/ShaderParams.h"

namespace App::Painting {

// Paints dabs with the graphics device's general computing, one after another, right into their canvas.
class DabKernel {
 public:
  void Execute(Engine::PaintableTexture& canvas, std::span<const PaintPoint> points, Engine::Vec2 objectScale,
               const MaskInfo& mask, const Engine::Shared<Engine::Texture>& brushShape,
               const BlendModeDefinition& blendMode);

 private:
  Engine::Shared<Engine::ComputeShader> _shader = MakePaintShader();
  Engine::ComputeBuffer _paramsBuffer{1, ComputeHelper::GetBufferSize()};
};

}  // namespace App::Painting
