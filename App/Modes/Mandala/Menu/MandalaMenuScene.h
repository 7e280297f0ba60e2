#pragma once

namespace App::Mandala {

// The scene "MandalaMenu".
void DefineMandalaMenu();

}  // namespace App::Mandala
