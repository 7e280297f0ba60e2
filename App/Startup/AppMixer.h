#pragma once

namespace App {

// The groups "Master", "Music", "SFX" and, within SFX, "Drawing", with the parameters that settings and
// drawing sounds turn. Music makes way for sounds.
void SetUpMixer();

}  // namespace App
