#pragma once

namespace App::Characters {

// The scene "MainMenu": the worlds in a row.
void DefineWorldsMenu();

}  // namespace App::Characters
