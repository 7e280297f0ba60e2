#pragma once
#include <vector>

#include "Graphics/DrawList.h"
#include "Graphics/Sprite.h"

namespace Engine {

// Pieces of a sprite that is stretched to the area but keeps its border (sliced), or that is repeated over
// it at its own size (tiled). Shared by world sprites and images of the interface: pixelsPerUnit says how
// many of the sprite's pixels make one unit of the area.
void AddSlicedQuads(const Sprite& sprite, const Rect& area, float pixelsPerUnit, const Affine& place,
                    Color color, std::vector<Quad>& quads);
void AddTiledQuads(const Sprite& sprite, const Rect& area, float pixelsPerUnit, const Affine& place,
                   Color color, std::vector<Quad>& quads);

}  // namespace Engine
