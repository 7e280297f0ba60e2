#pragma once

namespace App::Shell {

// How far something keeps from that side of the screen, in units of the interface: as designed, or as far as
// a cut-out reaches now.
float FromLeftSide(float designed);
float FromRightSide(float designed);

}  // namespace App::Shell
