#pragma once

#include "../Settings.h"
#include "../Sound.h"

namespace Synth {

Samples Ukulele(const Note&, const Settings&, Random&);
Samples Bass(const Note&, const Settings&, Random&);  // soft, plucked with the thumb
Samples Pad(const Note&, const Settings&, Random&);   // warm, slow strings; best with wide=1

}  // namespace Synth
