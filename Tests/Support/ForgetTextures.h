#pragma once

namespace Play {

// The machine sleeps, in no time, and the graphics driver has forgotten what was in all textures.
void SleepAndForgetTextures();
// It has forgotten only what was drawn into them, and nobody was told.
void ForgetDrawnTextures();

}  // namespace Play
