#include "App/Startup/Modes.h"

#include "App/Modes/Characters/Characters.h"
#include "App/Modes/ColorByNumber/ColorByNumber.h"
#include "App/Modes/Coloring/Coloring.h"
#include "App/Modes/DotToDot/DotToDot.h"
#include "App/Modes/FreeDrawing/FreeDrawing.h"
#include "App/Modes/Mandala/Mandala.h"
#include "App/Modes/PixelDrawing/PixelDrawing.h"
#include "App/Modes/Scratch/Scratch.h"
#include "App/Modes/StarsDrawing/StarsDrawing.h"

namespace App::Startup {

// In the order of their cards.
void DefineModes() {
  for (const Game::GameMode& mode : {
           Characters::Describe(),
           Coloring::Describe(),
           Scratch::Describe(),
           ColorByNumber::Describe(),
           Mandala::Describe(),
           FreeDrawing::Describe(),
           PixelDrawing::Describe(),
           DotToDot::Describe(),
           StarsDrawing::Describe(),
       }) {
    Game::GameModes::Current().Add(mode);
    mode.define();
  }
}

}  // namespace App::Startup
