#pragma once

namespace App::PageDrawing {

// The scene "MainMenu": the worlds in a row.
void DefineMainMenu();

}  // namespace App::PageDrawing
