#pragma once

#include "Skeletons/Atlas.h"
#include "Skeletons/Rig.h"

// Traced lines end a little below the edges of the shapes that cover them: not at once, because parts move.
void HideCoveredLines(const std::vector<RigSlot>& slots, Regions& regions);
