#pragma once

#include "../Settings.h"
#include "../Sound.h"

namespace Synth {

Samples Whistle(const Note&, const Settings&, Random&);
Samples Flute(const Note&, const Settings&, Random&);
// A little creature without words. "vowels=aou" gives each note its vowel in turn; every syllable opens its
// lips.
Samples Babble(const Note&, const Settings&, Random&);

}  // namespace Synth
