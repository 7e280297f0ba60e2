#pragma once

namespace App::StarsDrawing {

// The scene "StarsDrawingMenu": a night sky full of characters.
void DefineStarsMenu();

}  // namespace App::StarsDrawing
