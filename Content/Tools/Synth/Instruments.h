#pragma once

#include <functional>
#include <map>
#include <string>

#include "Settings.h"
#include "Sound.h"

namespace Synth {

// What one note sounds like, from its start until it has faded; it may ring on after the note's length.
using Instrument = std::function<Samples(const Note&, const Settings&, Random&)>;

const std::map<std::string, Instrument>& Instruments();

}  // namespace Synth
