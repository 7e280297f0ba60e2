#pragma once

#include "../Settings.h"
#include "../Sound.h"

namespace Synth {

// Struck and plucked bars. "ring" stretches how long they sound.
Samples Marimba(const Note&, const Settings&, Random&);
Samples Glockenspiel(const Note&, const Settings&, Random&);
Samples MusicBox(const Note&, const Settings&, Random&);
Samples Bell(const Note&, const Settings&, Random&);        // soft and round, long
Samples SleighBell(const Note&, const Settings&, Random&);  // a shaken handful

}  // namespace Synth
