#pragma once

#include "Sound.h"

namespace Synth {

// In LUFS, as ITU-R BS.1770 weighs it; silence is -100. Sounds shorter than a moment count as a moment.
double Loudness(const Stereo& sound);
double Peak(const Stereo& sound);

// As loud as asked, but never so loud that peaks are cut.
void SetLoudness(Stereo& sound, double loudness);

}  // namespace Synth
