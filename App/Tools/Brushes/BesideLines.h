#pragma once
#include "Graphics/SpriteRenderer.h"

namespace App::Tools {

// The nearest place of the world that is clear of the picture's lines, which are all that isn't see-through.
// The place itself when it is, or when there is none near.
Engine::Vec2 NearestBesideLines(const Engine::SpriteRenderer& lines, Engine::Vec2 place);

}  // namespace App::Tools
