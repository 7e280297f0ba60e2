#pragma once

namespace App::Startup {

// Makes every way of drawing known to the run, and defines its scenes.
void DefineModes();

}  // namespace App::Startup
