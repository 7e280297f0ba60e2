#pragma once

#include "Skeletons/Atlas.h"
#include "Skeletons/Rig.h"

// Traced lines end a little below the edges of shapes that were drawn before and cover them: not at once, because
// parts move. What is drawn later may cover whole lines, and uncover them again.
void HideCoveredLines(const std::vector<RigSlot>& slots, Regions& regions);
