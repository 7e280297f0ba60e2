#pragma once

namespace App::Coloring {

// The scene "ColoringMenu".
void DefineColoringMenu();

}  // namespace App::Coloring
