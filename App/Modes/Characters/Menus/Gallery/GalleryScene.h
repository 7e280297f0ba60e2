#pragma once

namespace App::Characters {

// The scene "Gallery": the characters of the world that was chosen.
void DefineGallery();

}  // namespace App::Characters
