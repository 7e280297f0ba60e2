#include "Instruments.h"

#include "Instruments/Breath.h"
#include "Instruments/Mallets.h"
#include "Instruments/Noises.h"
#include "Instruments/Percussion.h"
#include "Instruments/Strings.h"

namespace Synth {

const std::map<std::string, Instrument>& Instruments() {
  static const std::map<std::string, Instrument> All = {
      {"marimba", Marimba},   {"glockenspiel", Glockenspiel},
      {"musicbox", MusicBox}, {"bell", Bell},
      {"sleigh", SleighBell}, {"ukulele", Ukulele},
      {"bass", Bass},         {"pad", Pad},
      {"whistle", Whistle},   {"flute", Flute},
      {"babble", Babble},     {"kick", Kick},
      {"shaker", Shaker},     {"brush", Brush},
      {"block", Block},       {"pop", Pop},
      {"click", Click},       {"whoosh", Whoosh},
      {"rub", Rub},           {"bubbles", Bubbles},
      {"sparkles", Sparkles}, {"crackle", Crackle},
  };
  return All;
}

}  // namespace Synth
