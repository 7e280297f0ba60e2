#pragma once

namespace App::FreeDrawing {

// The scene "FreeDrawingMenu".
void DefineFreeDrawingMenu();

}  // namespace App::FreeDrawing
