#pragma once

#include "../Settings.h"
#include "../Sound.h"

namespace Synth {

Samples Kick(const Note&, const Settings&, Random&);  // a soft one
Samples Shaker(const Note&, const Settings&, Random&);
Samples Brush(const Note&, const Settings&, Random&);  // a brushed drum
Samples Block(const Note&, const Settings&, Random&);  // wood, tuned by its note
Samples Pop(const Note&, const Settings&, Random&);    // a drop: glide its note up or down
Samples Click(const Note&, const Settings&, Random&);  // a finger on a button

}  // namespace Synth
