#pragma once

namespace Play {

// The machine sleeps, in no time, and the graphics driver has forgotten what was in all textures.
void SleepAndForgetTextures();

}  // namespace Play
