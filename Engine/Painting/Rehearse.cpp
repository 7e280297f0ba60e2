#include "Painting/Rehearse.h"

#include "Painting/PaintMerger.h"
#include "Painting/VisibleChange.h"

namespace Engine {

void Rehearse(PaintCommand command, PaintableTexture& surface) {
  constexpr int Corner = 4;  // pixels
  const Vec2 size = surface.CurrentTexture()->Size();
  const auto toUV = surface.Sprite() ? surface.Sprite()->WorldToUV() : std::nullopt;
  const auto toWorld = toUV ? toUV->Inverse() : std::nullopt;
  if (!toWorld) return;
  command.position = toWorld->Point({});
  PaintQueue queue;
  queue.Add(command, Affine{size.x, 0, 0, size.y, 0, 0} * *toUV, {}, {size, surface.LocalMask()});
  RenderTarget corner(Corner, Corner);
  if (!queue.Close().IsEmpty()) PaintMerger::Current().Merge(queue, corner.Area(), corner);
  VisibleChange().LookAt(*corner.GetTexture(), corner.Area(), corner.Area(), corner.GetTexture());
}

}  // namespace Engine
