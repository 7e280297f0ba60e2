#include "App/Tools/StandardTools.h"

#include "App/Tools/Palettes/StandardPalettes.h"
#include "App/Tools/Shelf/ToolView.h"

namespace App::Tools {

StandardTools::StandardTools()
    : colorSettings(StandardPalettes::Current().MakeColorSettings()), toolVisuals(MakeToolVisuals()) {}

}  // namespace App::Tools
