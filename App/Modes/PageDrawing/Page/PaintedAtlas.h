#pragma once
#include "App/Modes/PageDrawing/Page/AnimObject.h"

namespace App::PageDrawing {

Shared<Texture> Cut(const Texture& page, const Rect& part);

// The child's painting as the character's atlas page. Both leave the picture on the screen as it is.

// For the character that moves: each part with its paint and its line in one, in place of its line.
Shared<Texture> ComposeForAnimation(const AnimObject& spine, const Pieces& steps);
// To go on with later: lines and paint apart, of so many steps.
Shared<Texture> ComposeForRepaint(const AnimObject& spine, const Pieces& steps, int length);

}  // namespace App::PageDrawing
