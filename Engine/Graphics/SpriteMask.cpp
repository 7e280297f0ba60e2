#include "Graphics/SpriteMask.h"

namespace Engine {

Rect SpriteMask::Bounds() const { return sprite ? Place().ToWorld().BoundsOf(sprite->Bounds()) : Rect(); }

void SpriteMask::AddTo(DrawList& list) {
  if (!sprite || !sprite->GetTexture()) return;
  list.AddMask(MakeQuad(Place().ToWorld(), sprite->Bounds(), sprite->UV()), sprite->GetTexture().Get(),
               threshold);
}

}  // namespace Engine
