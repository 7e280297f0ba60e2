#pragma once

#include "Recipe.h"
#include "Sound.h"

namespace Synth {

// 1. WriteScore gives every note its time.
// 2. Each line's instrument plays its notes, placed between left and right.
// 3. The room adds its echo.
// 4. A loop's last echoes are laid over its beginning; any other sound ends when it has faded.
// 5. The whole is brought to the loudness asked for.
Stereo Perform(const Recipe& recipe);

}  // namespace Synth
