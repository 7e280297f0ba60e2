#pragma once

namespace App::PixelDrawing {

// The scene "PixelDrawingMenu".
void DefinePixelDrawingMenu();

}  // namespace App::PixelDrawing
