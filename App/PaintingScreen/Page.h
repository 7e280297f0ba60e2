#pragma once
#include "App/Painting/Canvas/PaintableCanvasProvider.h"
#include "App/PaintingScreen/Picture/ColoringPicture.h"
#include "App/PaintingScreen/Picture/LayerSelection.h"
#include "Graphics/SpriteRenderer.h"

namespace App::PaintingScreen {

// Where things lie on a page, from the back to the front.
struct PageLayers {
  static constexpr int Ground = -30, Frame = -20, Paper = -10, Poured = -9, Print = -8;
};

SpriteRenderer& AddSprite(SceneObject& parent, const std::string& name, const std::string& sprite, int order);

// The margin looks even, and its width includes the frame's line. The scale is that of a screen which shows
// more or less than usual.
void FitFrame(SpriteRenderer& frame, Vec2 page, float width, float scale = 1);

// White, as large as the page.
SpriteRenderer& AddSheet(SceneObject& parent, const std::string& name, int order,
                         Vec2 page = ColoringPicture::PageSize);

// Shows the page between the buttons and the shelf, on a desk.
Camera& AddPageCamera(SceneObject& game, Vec2 page);

// Sees exactly as much as the page is wide, on white.
Camera& AddIconCamera(SceneObject& game, Vec2 page);

// A framed sheet of paper with a clear surface to paint on.
Painting::PaintableCanvasProvider& AddPage(SceneObject& game, Camera& camera, Vec2 size);

// For pages without layers: buckets fill what lines close off, those of the print and of the child.
void AddBucketPaper(Painting::PaintableCanvasProvider& canvas, Vec2 size, Ref<SpriteRenderer> print = {});

// Layers of a picture that hold paint in.
LayerSelection& AddLayerSelection(SceneObject& page);

}  // namespace App::PaintingScreen
