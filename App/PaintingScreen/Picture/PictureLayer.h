#pragma once
#include "Graphics/Sprite.h"
#include "Physics/Outline.h"

namespace App::PaintingScreen {

using namespace Engine;

// One part of a page to colour, with its outline in units around its middle.
struct PictureLayer {
  Shared<Sprite> picture;
  Outline shape;
};

// Layers are named by their place in the app's content: "Coloring/Cat/head". Outlines are traced off the main
// thread.
const AssetKind<PictureLayer>& KindOf(std::type_identity<PictureLayer>);

}  // namespace App::PaintingScreen
