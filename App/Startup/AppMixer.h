#pragma once

namespace App {

// The groups "Master", "Music", "SFX" and, within SFX, "Drawing", with the parameters that settings and
// drawing sounds turn. The music gets quieter while sounds play.
void SetUpMixer();

}  // namespace App
