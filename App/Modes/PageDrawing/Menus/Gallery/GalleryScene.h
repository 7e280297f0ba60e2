#pragma once

namespace App::PageDrawing {

// The scene "Gallery": the characters of the world that was chosen.
void DefineGallery();

}  // namespace App::PageDrawing
