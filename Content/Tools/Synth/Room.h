#pragma once

#include "Sound.h"

namespace Synth {

// The echo of a small friendly room: eight crossing delays that lose their highs first.
Stereo Reverberate(const Stereo& dry, double seconds);

}  // namespace Synth
