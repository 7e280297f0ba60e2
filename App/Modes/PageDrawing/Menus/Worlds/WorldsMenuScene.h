#pragma once

namespace App::PageDrawing {

// The scene "MainMenu": the worlds in a row.
void DefineWorldsMenu();

}  // namespace App::PageDrawing
