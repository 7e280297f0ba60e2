#pragma once
#include "Storage/FileCalls.h"

namespace Engine {

bool IsTaken(const Path& name);  // also by a link that leads nowhere

// For what is damaged or in the way, but may still be of use: icon.png becomes damaged-icon-1.png.
Path FreeNameBeside(const Path& file);

}  // namespace Engine
