#include "Workshop/Compute/DabKernel.h"

#include <algorithm>

namespace Workshop {

using namespace Engine;

namespace {

// Column by column, as the kernels read it.
void Write(const Affine& matrix, float (&columns)[16]) {
  const float values[16] = {matrix.a, matrix.b, 0, 0, matrix.c,  matrix.d,  0, 0,
                            0,        0,        1, 0, matrix.tx, matrix.ty, 0, 1};
  std::ranges::copy(values, columns);
}

ShaderParams ParamsOfCanvas(Vec2 size, Vec2 objectScale, const MaskInfo& mask) {
  ShaderParams params;
  params.textureSize = size;
  params.objectScale = objectScale;
  params.enableMask = bool(mask.worldMask);
  params.isLocalMask = mask.isLocalMask;
  if (mask.worldMask) Write(mask.paintToMaskMatrix, params.paintToMaskMatrix);
  return params;
}

void Set(ShaderParams& params, const PaintPoint& point, const PixelArea& box) {
  const float pixels = point.radius * params.textureSize.x;
  params.dispatchOffset = {float(box.left), float(box.bottom)};
  params.pointUV = point.uv;
  params.pointRadius = point.radius;
  params.pointRadiusSq = pixels * pixels;
  params.pointColor = point.color;
  params.pointOpacity = point.opacity;
  params.pointRotationMatrix = point.rotation;
}

}  // namespace

void DabKernel::Execute(PaintableTexture& canvas, std::span<const PaintPoint> points, Vec2 objectScale,
                        const MaskInfo& mask, const Shared<Texture>& brushShape,
                        const BlendModeDefinition& blendMode) {
  const auto kernel = _shader->FindKernel(blendMode.kernelName);
  const Shared<Texture>& pixels = canvas.CurrentTexture();
  canvas.WriteDirectly(pixels->Area());
  // Each pixel is read only where it is written, so one texture can be both.
  _shader->SetTexture(kernel, "Source", pixels);
  _shader->SetTexture(kernel, "Destination", pixels);
  _shader->SetTexture(kernel, "_BrushShape", brushShape);
  _shader->SetTexture(kernel, "_WorldMask", mask.worldMask ? mask.worldMask : brushShape);
  _shader->SetBuffer(kernel, "paramsBuffer", _paramsBuffer);
  ShaderParams params = ParamsOfCanvas(pixels->Size(), objectScale, mask);
  for (const PaintPoint& point : points) {
    const DispatchInfo dispatch(point, pixels->Size());
    if (!dispatch.isValid) continue;
    Set(params, point, dispatch.box);
    _paramsBuffer.Write(std::span<const ShaderParams>(&params, 1));
    _shader->Dispatch(kernel, dispatch.groupsX, dispatch.groupsY, 1);
  }
}

}  // namespace Workshop
