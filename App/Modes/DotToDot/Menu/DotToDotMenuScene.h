#pragma once

namespace App::DotToDot {

// The scene "DotToDotMenu".
void DefineDotToDotMenu();

}  // namespace App::DotToDot
