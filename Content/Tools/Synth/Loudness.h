#pragma once

#include "Sound.h"

namespace Synth {

// In LUFS, as ITU-R BS.1770 defines it; silence is -100. Sounds of less than 0.4 seconds are measured as if
// silence followed until then.
double Loudness(const Stereo& sound);
double Peak(const Stereo& sound);

// As loud as asked, but never so loud that peaks are cut.
void SetLoudness(Stereo& sound, double loudness);

}  // namespace Synth
