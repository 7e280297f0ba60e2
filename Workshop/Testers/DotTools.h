#pragma once
#include "Workshop/Console/DeveloperConsole.h"

namespace Workshop {

// Short cuts for those who try out pictures of dots.
void AddDotTools(DeveloperConsole& console);

}  // namespace Workshop
